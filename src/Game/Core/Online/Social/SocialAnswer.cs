namespace Kestrane.Game.Core.Online.Social;

/// <summary>The result of a request to the social platform.</summary>
/// <param name="RawResult">What it answered.</param>
/// <param name="Error">What went wrong, if anything.</param>
/// <param name="Cancelled">Whether the player cancelled.</param>
public sealed record SocialAnswer(string RawResult, string? Error = null, bool Cancelled = false)
{
    public bool IsGood => Error is null && !Cancelled && RawResult.Length > 0;

    public void WriteLog() =>
        Log.Info(
            Error is not null ? $"Error Response:\n{Error}"
            : Cancelled ? $"Cancelled Response:\n{RawResult}"
            : RawResult.Length > 0 ? $"Success Response:\n{RawResult}"
            : "Empty Response\n");
}
