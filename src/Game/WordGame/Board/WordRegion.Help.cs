using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Boosters;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.WordGame.Help;

namespace Kestrane.Game.WordGame.Board;

/// <content>
/// Shows letters to players who ask for it. Where none is left to show nothing is paid. The old interface knows hints only; in
/// the new one they are the first of three boosters.
/// </content>
public sealed partial class WordRegion
{
    const double SecondsToNextLetter = 0.15;

    /// <summary>Raised once for each hint or booster that shows letters.</summary>
    public static readonly Signal OnHelpUsed = new();

    static int Level => GameState.CurrentLevel;

    /// <summary>The words that are still to be found.</summary>
    public List<LineWord> GetIncompleteWords() => lines.FindAll(line => !line.IsShown);

    /// <summary>Shows the next letter. The hint by which players learn what hints are is free.</summary>
    public void HintClick()
    {
        ClueTimer = TimeSpan.Zero;
        if (IsNew)
            UseSpatulaBooster();
        else if (GetIncompleteWords() is [var line, ..] && TryPayHint())
            ShowHint(line);

        // Whoever has come here needs no free hint to learn of them.
        Prefs.SetHintFtue();
    }

    public void SpatulaClick()
    {
        if (!IsNew || IsUnlocked(BoosterType.Spatula))
            HintClick();
    }

    public void HandClick()
    {
        if (!HiddenCells().Any())
            Log.Info("[WordRegion] No unrevealed cells available for Hand booster");
        else if (IsUnlocked(BoosterType.Hand))
            UseHandBooster();
    }

    public void WandClick()
    {
        if (IsUnlocked(BoosterType.Wand))
            UseWandBooster();
    }

    /// <summary>Shows the next letter to a player who has watched an ad for it.</summary>
    public void OnRewardedAdForSpatula()
    {
        if (!BoosterManager.CanWatchAdForFreeSpatula())
        {
            Log.Info("[WordRegion] Daily ad limit reached");
        }
        else if (GetIncompleteWords() is [var line, ..])
        {
            BoosterManager.OnRewardedAdWatchedForSpatula();
            line.ShowHint();
            EndHelp();
        }
    }

    /// <summary>Shows the next letter.</summary>
    public void UseSpatulaBooster()
    {
        HandBoosterController.CancelPickMode();
        if (GetIncompleteWords() is not [var line, ..])
            Log.Info("[WordRegion] No incomplete words to reveal");
        else if (BoosterManager.TryUseSpatula(Level))
            ShowHint(line);
        else
            OpenShopForBoosterPurchase(BoosterType.Spatula);
    }

    /// <summary>Shows several letters anywhere.</summary>
    public void UseWandBooster()
    {
        HandBoosterController.CancelPickMode();
        if (!HiddenCells().Any())
            Log.Info("[WordRegion] No unrevealed cells available for Wand booster");
        else if (BoosterManager.TryUseWand(Level))
            RevealRandomLetters(BoosterManager.GetWandLettersCount());
        else
            OpenShopForBoosterPurchase(BoosterType.Wand);
    }

    /// <summary>Shows hidden letters one after the other, as many as there are.</summary>
    public void RevealRandomLetters(int count)
    {
        var cells = HiddenCells().ToArray();
        Rng.Shared.Shuffle(cells);
        foreach (var (turn, (line, index)) in cells.Take(count).Index())
            line.RevealCellAt(index, turn * SecondsToNextLetter);
        Log.Info($"[WordRegion] Wand revealed {Math.Min(count, cells.Length)} random letters");
        EndHelp();
    }

    /// <summary>Uses a wand at once, without asking.</summary>
    public void ShowWandConfirmPopup() => UseWandBooster();

    /// <summary>Whether touches belong to the player's choice of a cell.</summary>
    public static bool IsHandGridPickModeActive() => HandBoosterController.IsPickModeActive();

    /// <summary>Offers coins to players who have too few for a booster.</summary>
    public static void OpenShopForBoosterPurchase(BoosterType type)
    {
        ExperimentHelper.OpenShop();
        TellLack(type);
    }

    /// <summary>Offers coins to players who have too few for a hint.</summary>
    public static void OpenShopOrPiggyBank()
    {
        if (!ExperimentHelper.TryOpen(Destination.CoinHelp))
            ExperimentHelper.OpenShop();
        TellLack(BoosterType.Spatula);
    }

    static void TellLack(BoosterType type)
    {
        var cost = BoosterManager.GetBoosterCost(type);
        ToastController.Send($"This help costs {cost} coins.\nYou need {cost - CurrencyController.GetBalance()} more.", 2);
    }

    /// <summary>Shows again what help has shown before the player left the level.</summary>
    void FillUpPreviouslyUsedHints()
    {
        foreach (var (word, places) in HintSaveManager.GetAllRevealedCells())
        {
            var line = lines.Find(line => line.Answer == word);
            places.ForEach(place => line?.GetCellAt(place)?.ShowHint());
        }
    }

    static bool IsUnlocked(BoosterType type)
    {
        if (!IsNew)
        {
            Log.Warning($"[WordRegion] {type} booster not available - experiment not enabled");
            return false;
        }
        if (BoosterManager.IsBoosterUnlocked(type))
            return true;
        var index = BoosterManager.GetUnlockLevel(type);
        Log.Info(
            $"[WordRegion] {type} not unlocked yet. Current level index: {Level}, Unlock level index: {index}, "
            + $"Display unlock level: {index + 1}");
        ToastController.Send($"Available from level {index + 1}", 2);
        return false;
    }

    // Pays in the old interface.
    bool TryPayHint()
    {
        var balance = CurrencyController.GetBalance();
        if (MainController.Instance.IsHintFtue)
        {
            MainController.Instance.OnHintFtueOver();
        }
        else if (CurrencyController.DebitBalance(BoosterManager.GetBoosterCost(BoosterType.Spatula)))
        {
            GameAnalyticsEvents.SendRegistrationComplete("pinch", "hint_bought");
        }
        else
        {
            GameAnalyticsEvents.SendHintPinch(GetCurrentGameModeForAnalytics(), Level, balance);
            OpenShopOrPiggyBank();
            return false;
        }
        return true;
    }

    void ShowHint(LineWord line)
    {
        line.ShowHint();
        Prefs.AddToNumHint(0, 0, Level);
        EndHelp();
    }

    void UseHandBooster()
    {
        if (BoosterManager.CanUseHand())
            HandBoosterController.StartPickMode(lines);
        else
            OpenShopForBoosterPurchase(BoosterType.Hand);
    }

    void OnHandBoosterCellRevealed(LineWord line, int cellIndex)
    {
        Log.Info($"[WordRegion] Hand booster revealed cell {cellIndex} in '{line.Answer}'");
        EndHelp();
    }

    void EndHelp()
    {
        Sound.Play(Sound.Others.Hint);
        OnHelpUsed.Raise();
        CheckGameComplete();
    }

    // Row by row.
    IEnumerable<(LineWord Line, int Index)> HiddenCells() =>
        from line in GetIncompleteWords()
        from index in Enumerable.Range(0, line.CellCount)
        where !line.GetCellAt(index)!.IsShown
        select (line, index);
}
