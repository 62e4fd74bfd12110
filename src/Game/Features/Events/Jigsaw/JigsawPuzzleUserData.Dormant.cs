namespace Kestrane.Game.Features.Events.Jigsaw;

/// <content>What the game does not call.</content>
public static partial class JigsawPuzzleUserData
{
    public static void ReloadFromSave()
    {
        PlacedPieces.ForceReload();
        RewardsClaimedStages.ForceReload();
    }
}
