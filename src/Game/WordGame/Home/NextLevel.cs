/*
 * Shows the play button with the set's progress bar above it. The parts are built once in
 * OnCreated, while the texts and the value are read again in OnEnabled, each time the component is
 * enabled.
 */
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.Core.Progress.Packs;

namespace Kestrane.Game.WordGame.Home;

/// <summary>Leads to the level that comes next, and shows how far the player is with its set.</summary>
sealed class NextLevel(Action play) : Component
{
    PushButton button = null!;
    ProgressBar pack = null!;

    protected override void OnCreated()
    {
        button = Node.Button(Skin.Gold, "", Middle(), play, 640, 210);
        button.Node.Name = "Play";
        button.Node.Add(new UITween());
        pack = Node.ProgressBar(Middle(right: -25, up: 222), 570);
        pack.Node.Picture("Icons/Gift", Right(-50, up: 6), 116);
        // The bar is built and updated in either case, and only hidden when the 2026 update is
        // off.
        pack.Node.ActiveSelf = ExperimentHelper.IsUpdate2026Enabled();
    }

    protected override void OnEnabled()
    {
        button.Label.Text = $"Level {GameState.CurrentLevel + 1}";
        pack.Text = PackManager.GetCurrentPackProgressText();
        // Without a current pack the bar keeps its last value. The cast keeps the fraction: 3 of
        // 10 levels give 0.3.
        if (PackManager.GetCurrentPack() is { } current)
            pack.Value = (float)PackPrefs.GetCompletedLevelsInPack(current.Index) / current.LevelCount;
    }
}
