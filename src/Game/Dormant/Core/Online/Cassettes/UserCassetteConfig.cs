namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>The rows of all modes and buckets. A lookup that finds no row answers 0.</summary>
public sealed record UserCassetteConfig(List<UserCassetteRow>? userCassetteRows)
{
    /// <summary>Without a bucket no row is found, whatever the mode.</summary>
    public static float GetTargetPlayerWinPercentage(string? mode)
    {
        Log.Error($"Unknown mode: {mode}");
        return 0;
    }

    public float GetTargetPlayerWinPercentage(string mode, int bucketValue) =>
        Row(mode, bucketValue)?.targetPlayerWinPercentage ?? 0;

    public int GetWavesReachedToRecord(string mode, int bucketValue) => Row(mode, bucketValue)?.wavesReachedToRecord ?? 0;

    public override string ToString() =>
        userCassetteRows is null ? "UserCassetteRows is null" : string.Join('\n', userCassetteRows);

    UserCassetteRow? Row(string mode, int bucketValue) =>
        userCassetteRows?.Find(row => row.mode == mode && row.bucketValue == bucketValue);
}
