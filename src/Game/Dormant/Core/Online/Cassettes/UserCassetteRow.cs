namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>Which matches of players are recorded, for one mode and bucket.</summary>
public sealed record UserCassetteRow(
    string mode, string bucketKey, int bucketValue, float targetPlayerWinPercentage, int wavesReachedToRecord)
{
    public override string ToString() =>
        $"mode: {mode}, bucketKey: {bucketKey}, bucketValue: {bucketValue}, "
        + $"targetPlayerWinPercentage: {targetPlayerWinPercentage}, wavesReachedToRecord: {wavesReachedToRecord}";
}
