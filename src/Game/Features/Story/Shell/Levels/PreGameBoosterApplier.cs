using System.Collections;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.WordGame.Board;
using static Kestrane.Game.Core.Player.Powerups.PowerupType;

namespace Kestrane.Game.Features.Story.Shell.Levels;

/// <summary>The boosters that were paid for before a level. They are stored until they have had their effect.</summary>
static class PreGameBoosterApplier
{
    public static readonly PowerupType[] Types = [HeadStart, LuckyBreak, SneakPeek];

    const int HeadStartRows = 3;
    const double SecondsOfPeek = 3;

    public static bool IsSelected(PowerupType type) => QVPrefs.GetBool(KeyOf(type));

    /// <summary>Pays for a booster, unless that is done already or the player has none.</summary>
    public static void Select(PowerupType type)
    {
        if (!IsSelected(type) && HintUndoBalanceManager.Instance.SpendPowerup(type))
            QVPrefs.SetBool(KeyOf(type), true);
    }

    /// <summary>Head Start and Sneak Peek act as soon as the board can be seen; Lucky Break waits for the win.</summary>
    public static IEnumerator Apply(WordRegion board)
    {
        yield return Wait.Seconds(1);
        yield return Wait.Until(() => !Attention.IsTaken);
        if (TryGiveHeadStart(board))
        {
            Sound.Play(Sound.Others.Hint);
            yield return Wait.Seconds(0.6);
            yield return Wait.Until(() => !Attention.IsTaken);
        }
        if (!Take(SneakPeek))
            yield break;
        Sound.Play("Sparkle");
        foreach (var cell in board.GetIncompleteWords().SelectMany(HiddenCells))
            Peek(cell);
    }

    /// <summary>Uses up a booster; false when it was not selected.</summary>
    public static bool Take(PowerupType type)
    {
        var wasSelected = IsSelected(type);
        QVPrefs.DeleteKey(KeyOf(type));
        return wasSelected;
    }

    static string KeyOf(PowerupType type) => $"story_selected_{type}";

    // Where no row is left to open, it is kept for the next level.
    static bool TryGiveHeadStart(WordRegion board)
    {
        var rows = board.GetIncompleteWords().Where(line => HiddenCells(line).Count() > 1 && !line.GetCellAt(0)!.IsShown)
            .Take(HeadStartRows).ToList();
        return IsSelected(HeadStart) && rows.Count > 0 && WordRegion.BuyLetters(() => Take(HeadStart), () =>
        {
            foreach (var (turn, line) in rows.Index())
                line.RevealCellAt(0, turn * 0.15);
        });
    }

    static IEnumerable<Cell> HiddenCells(LineWord line) =>
        Enumerable.Range(0, line.CellCount).Select(index => line.GetCellAt(index)!).Where(cell => !cell.IsShown);

    static void Peek(Cell cell)
    {
        var letter = cell.Node.Heading(cell.Letter, Fill(), cell.LetterSize, Skin.Gold.Top);
        (letter.IsVerbatim, letter.Outline, letter.Node.Name) = (true, new(Palette.Ink, 0.1f), "Peek");
        letter.Node.PopIn();
        letter.FadeTo(0, 0.4).Delay(SecondsOfPeek).Then(letter.Node.Destroy);
    }
}
