using Kestrane.Game.Progression;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Help;

/// <summary>Shows letters to players who ask for it, and sees that they stay. Where none is left to show nothing is paid.</summary>
public sealed class BoardHelp(WordRegion board) : Component
{
    const double SecondsToNextLetter = 0.15;

    /// <summary>All letters that are hidden, row by row.</summary>
    public IEnumerable<(LineWord Line, int Place)> HiddenCells =>
        from line in board.Lines
        where !line.IsShown
        from place in Enumerable.Range(0, line.CellCount)
        where !line.GetCellAt(place)!.IsShown
        select (line, place);

    public void Use(BoosterType type)
    {
        if (!BoosterManager.IsBoosterUnlocked(type))
            ToastController.Send($"Available from level {BoosterManager.GetUnlockLevel(type) + 1}", 2);
        else if (!HiddenCells.Any())
            Log.Info("[Help] There is nothing left to show.");
        else if (type == BoosterType.Hand && BoosterManager.CanUse(type))
            new HandWindow(this).Open();
        else if (type != BoosterType.Hand && BoosterManager.TryUseBooster(type))
            Reveal(type == BoosterType.Wand ? PickAny(BoosterManager.WandLettersCount) : HiddenCells.Take(1));
        else
            ExperimentHelper.OpenShop();
    }

    /// <summary>Shows letters one after the other.</summary>
    public void Reveal(IEnumerable<(LineWord Line, int Place)> cells)
    {
        foreach (var (turn, (line, place)) in cells.ToArray().Index())
            line.RevealCellAt(place, turn * SecondsToNextLetter);
        Sounds.Play("Hint");
    }

    /// <summary>Shows again what was shown before the player left the level.</summary>
    public void Restore()
    {
        foreach (var (word, places) in HintSaveManager.GetAllRevealedCells())
        {
            foreach (var place in places)
                board.Lines.FirstOrDefault(line => line.Answer == word)?.GetCellAt(place)?.ShowHint();
        }
    }

    protected override void OnCreated()
    {
        WordRegion.OnAnswerFound.Add(line => HintSaveManager.ClearHintsForWord(line.Answer), this);
        WordRegion.OnComplete.Add(HintSaveManager.ClearAllHints, this);
    }

    IEnumerable<(LineWord Line, int Place)> PickAny(int count)
    {
        var cells = HiddenCells.ToArray();
        Rng.Shared.Shuffle(cells);
        return cells.Take(count);
    }
}
