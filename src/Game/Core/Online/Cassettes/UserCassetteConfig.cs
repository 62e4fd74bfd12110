namespace Kestrane.Game.Core.Online.Cassettes;

/// <summary>Which matches of players are recorded, for one mode and bucket.</summary>
public sealed record UserCassetteRow(
    string mode, string bucketKey, int bucketValue, float targetPlayerWinPercentage, int wavesReachedToRecord)
{
    public override string ToString() =>
        $"mode: {mode}, bucketKey: {bucketKey}, bucketValue: {bucketValue}, "
        + $"targetPlayerWinPercentage: {targetPlayerWinPercentage}, wavesReachedToRecord: {wavesReachedToRecord}";
}

/// <summary>The rows of all modes and buckets. A lookup that finds no row answers 0.</summary>
public sealed record UserCassetteConfig(List<UserCassetteRow>? userCassetteRows)
{
    public float GetTargetPlayerWinPercentage(string mode, int bucketValue) =>
        Row(mode, bucketValue)?.targetPlayerWinPercentage ?? 0;

    public int GetWavesReachedToRecord(string mode, int bucketValue) => Row(mode, bucketValue)?.wavesReachedToRecord ?? 0;

    public override string ToString() =>
        userCassetteRows is null ? "UserCassetteRows is null" : string.Join('\n', userCassetteRows);

    UserCassetteRow? Row(string mode, int bucketValue) =>
        userCassetteRows?.Find(row => row.mode == mode && row.bucketValue == bucketValue);
}
