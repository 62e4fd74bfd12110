using Kestrane.Game.WordGame.Help;
using Kestrane.Game.WordGame.Praise;

namespace Kestrane.Game.WordGame.Board;

/// <content>The game does not call these.</content>
public sealed partial class WordRegion
{
    /// <summary>The extra words that were found since the level was opened, each once.</summary>
    public IReadOnlyList<string> GetFoundExtraWords() => foundExtraWords;

    /// <summary>Ends the level as it is, for developers.</summary>
    public void DebugForceCompleteLevel()
    {
        if (!Game.Options.Development)
            return;
        Complete();
        if (lines.Count >= LongBoard)
            Compliment.Instance.Show();
    }

    /// <summary>Uses a wand at once, without asking.</summary>
    public void ShowWandConfirmPopup() => UseWandBooster();

    /// <summary>Whether touches belong to the player's choice of a cell.</summary>
    public static bool IsHandGridPickModeActive() => HandBoosterController.IsPickModeActive();
}
