using Kestrane.Game.Features.Events.Cup;

namespace Kestrane.Game.Testing;

public static class CupStage
{
    /// <summary>A cup that has just begun.</summary>
    public static Stage InCup(this Stage stage)
    {
        CupModeUserData.StartCup(CupModeController.Config);
        return stage.Seconds(1.1);
    }
}
