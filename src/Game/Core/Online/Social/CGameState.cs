namespace Kestrane.Game.Core.Online.Social;

/// <summary>The friend avatars downloaded since the start.</summary>
static class CGameState
{
    static readonly PerGame<Faces> faces = new(() => new());

    public static Picture? UserAvatar { get => faces.Value.User; set => faces.Value.User = value; }

    /// <summary>Indexed like the friends on the map.</summary>
    public static Picture?[] FriendAvatars => faces.Value.Friends;

    sealed class Faces
    {
        public Picture? User { get; set; }

        public Picture?[] Friends { get; } = new Picture?[CommonConst.MAX_FRIEND_IN_MAP];
    }
}
