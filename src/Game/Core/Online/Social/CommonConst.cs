namespace Kestrane.Game.Core.Online.Social;

/// <summary>Limits for friends and invitations.</summary>
public static class CommonConst
{
    /// <summary>The fewest friends that can be invited at once.</summary>
    public const int MIN_INVITE_FRIEND = 40;

    /// <summary>How many are offered at once.</summary>
    public const int MAX_INVITE_FRIEND = 50;

    /// <summary>How many friends the level map shows.</summary>
    public const int MAX_FRIEND_IN_MAP = 15;

    /// <summary>The highest level of the map that friends reach.</summary>
    public const int TOTAL_LEVELS = 50;

    public const int FACE_AVATAR_SIZE = 100;

    /// <summary>The starting levels of the friends on the map.</summary>
    public static ReadOnlySpan<int> START_FRIEND_LEVELS => [3, 5, 7, 12, 18];
}
