namespace Kestrane.Game.Features.Story.Rooms;

/// <content>What the game does not call.</content>
public sealed partial class StarManager
{
    public void SetStars(int amount)
    {
        Stars = Math.Max(amount, 0);
        Log.Info($"[StarManager] Stars set to {Stars}");
    }

    public void ResetStars()
    {
        Stars = 0;
        Log.Info("[StarManager] Stars reset to 0");
    }

    /// <summary>Announces the balance again, as after a save from the cloud has replaced it.</summary>
    public void ForceRefresh() => OnStarsChanged.Raise(Stars);
}
