using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.WordGame.Help;

namespace Kestrane.Game.WordGame.Board;

/// <content>
/// Hints and boosters. Nothing is charged when no letter is left to reveal. The classic interface has only the hint; the 2026
/// interface has it as the spatula, beside the hand and the wand.
/// </content>
public sealed partial class WordRegion
{
    const double SecondsToNextLetter = 0.15;

    /// <summary>Raised once for each hint or booster that shows letters.</summary>
    public static readonly Signal OnHelpUsed = new();

    static int Level => Prefs.UnlockedLevel;

    /// <summary>The words that are still to be found.</summary>
    public List<LineWord> GetIncompleteWords() => lines.FindAll(line => !line.IsShown);

    /// <summary>Reveals the next letter. The hint of the tutorial is free.</summary>
    public void HintClick()
    {
        ClueTimer = TimeSpan.Zero;
        if (Is2026)
            UseSpatulaBooster();
        else if (GetIncompleteWords() is [var line, ..])
            BuyLetters(TryPayHint, () => ShowHint(line));

        // A player who has used a hint needs no tutorial for it.
        Prefs.SetHintFtue();
    }

    public void SpatulaClick()
    {
        if (!Is2026 || IsUnlocked(BoosterType.Spatula))
            HintClick();
    }

    public void HandClick()
    {
        Log.Info("[WordRegion] HandClick called!");
        if (!HiddenCells().Any())
            Log.Info("[WordRegion] No unrevealed cells available for Hand booster");
        else if (IsUnlocked(BoosterType.Hand))
            UseHandBooster();
    }

    public void WandClick()
    {
        Log.Info("[WordRegion] WandClick called!");
        if (!IsUnlocked(BoosterType.Wand))
            return;

        Log.Info("[WordRegion] Experiment is enabled, trying to use Wand booster");
        LogFunds();
        UseWandBooster();
    }

    /// <summary>Reveals the next letter as the reward for an ad.</summary>
    public void OnRewardedAdForSpatula()
    {
        if (!BoosterManager.CanWatchAdForFreeSpatula())
        {
            Log.Info("[WordRegion] Daily ad limit reached");
        }
        else if (GetIncompleteWords() is [var line, ..])
        {
            SaveTransaction.Run(() =>
            {
                BoosterManager.OnRewardedAdWatchedForSpatula();
                line.ShowHint();
                FinishReveal();
            });
        }
    }

    /// <summary>Reveals the next letter.</summary>
    public void UseSpatulaBooster()
    {
        HandBoosterController.CancelPickMode();
        if (GetIncompleteWords() is not [var line, ..])
            Log.Info("[WordRegion] No incomplete words to reveal");
        else if (!BuyLetters(() => BoosterManager.TryUseSpatula(Level), () => ShowHint(line)))
            OpenShopForBoosterPurchase(BoosterType.Spatula);
    }

    /// <summary>Reveals several random letters.</summary>
    public void UseWandBooster()
    {
        HandBoosterController.CancelPickMode();
        Log.Info("[WordRegion] UseWandBooster called");
        if (!HiddenCells().Any())
        {
            Log.Info("[WordRegion] No unrevealed cells available for Wand booster");
        }
        else if (!BuyLetters(
            () => BoosterManager.TryUseWand(Level), () => RevealRandomLetters(BoosterManager.GetWandLettersCount())))
        {
            Log.Info("[WordRegion] Wand failed - opening shop");
            OpenShopForBoosterPurchase(BoosterType.Wand);
        }
    }

    /// <summary>Reveals up to this many hidden letters, one after the other.</summary>
    public void RevealRandomLetters(int count)
    {
        Log.Info($"[WordRegion] Wand revealing {count} random letters");
        var cells = HiddenCells().ToArray();
        Rng.Shared.Shuffle(cells);
        foreach (var (turn, (line, index)) in cells.Take(count).Index())
            line.RevealCellAt(index, turn * SecondsToNextLetter);
        Log.Info($"[WordRegion] Wand revealed {Math.Min(count, cells.Length)} random letters");
        FinishReveal();
    }

    /// <summary>Reveals letters if the player can pay. Both reach the disk together, so that a power cut takes no coins.</summary>
    public static bool BuyLetters(Func<bool> tryPay, Action reveal)
    {
        var isPaid = false;
        SaveTransaction.Run(() =>
        {
            isPaid = tryPay();
            if (isPaid)
                reveal();
        });
        return isPaid;
    }

    /// <summary>Offers coins to players who have too few for a booster.</summary>
    public static void OpenShopForBoosterPurchase(BoosterType type)
    {
        ExperimentHelper.OpenShop();
        ShowMissingCoins(type);
    }

    /// <summary>Offers coins to players who have too few for a hint.</summary>
    public static void OpenShopOrPiggyBank()
    {
        if (!ExperimentHelper.TryOpen(Destination.CoinHelp))
            ExperimentHelper.OpenShop();
        ShowMissingCoins(BoosterType.Spatula);
    }

    static void LogFunds() => Log.Info($"[WordRegion] Current level: {Level}, Balance: {CurrencyController.GetBalance()}");

    static void ShowMissingCoins(BoosterType type)
    {
        var cost = BoosterManager.GetBoosterCost(type);
        ToastController.Send($"This booster costs {cost} coins.\nYou need {cost - CurrencyController.GetBalance()} more.", 2);
    }

    /// <summary>Restores the letters that hints revealed before the level was left.</summary>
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
        if (!Is2026)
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

    // The classic interface charges coins.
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
        FinishReveal();
    }

    void UseHandBooster()
    {
        Log.Info("[WordRegion] Experiment is enabled, checking if Hand booster can be used");
        LogFunds();
        if (BoosterManager.CanUseHand())
        {
            Log.Info("[WordRegion] CanUseHand passed, starting Hand booster pick mode");
            HandBoosterController.StartPickMode(lines);
        }
        else
        {
            Log.Info("[WordRegion] CanUseHand failed (not enough coins/inventory), opening shop");
            OpenShopForBoosterPurchase(BoosterType.Hand);
        }
    }

    void OnHandBoosterCellRevealed(LineWord line, int cellIndex)
    {
        Log.Info($"[WordRegion] Hand booster revealed cell {cellIndex} in '{line.Answer}'");
        FinishReveal();
    }

    void FinishReveal()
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
