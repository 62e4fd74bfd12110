using Kestrane.Game.Features.Events.VialSort;
using Kestrane.Game.Features.Events.VialSort.Host;
using Kestrane.Game.Features.Events.VialSort.Screens;

namespace Kestrane.Game.Testing;

/// <summary>The game with vial sort started by the tester's host.</summary>
public static class VialSortStage
{
    public static Stage Start(int stage = 1, int points = 0)
    {
        var game = WordStage.Start(level: 20).Seconds(1);
        VialSortTesterHost.Start();
        (VialSortUserData.CurrentLevel, VialSortUserData.FtueSeen) = (stage, true);
        VialSortUserData.AddPoints(points);
        return game;
    }

    public static Stage OpenVials(this Stage stage)
    {
        VialSortPopup.OpenIfStarted();
        return stage.Seconds(0.6);
    }

    /// <summary>Taps vials one after the other, each when the one before has landed.</summary>
    public static Stage TapVials(this Stage stage, params int[] vials)
    {
        foreach (var vial in vials)
            stage.Tap($"Vial {vial}").Seconds(0.35);
        return stage;
    }
}
