/*
 * Decides whether the player may use the cup, and leads them from the first explanation to the
 * paid prize. Initialize has to come first, as it creates the controller and hands it the config
 * that the availability check reads. Open then picks a screen from the saved state in
 * CupModeUserData, and the start dialog comes back through StartCupAndOpenLeaderboard. Completed
 * words go on to the controller, and a finished cup is paid through ProcessCooldownState.
 */
using System.Text.Json;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Events.Cup.Screens;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Home;

namespace Kestrane.Game.Features.Events.Cup.Host;

/// <summary>
/// This game's side of the cup: who is offered it, how it is opened and started, and its end on the home screen.
/// </summary>
public static partial class KestraneCupMode
{
    public const int DefaultEventUnlockLevel = 35;
    public const string SharedAssetBundleName = "cup_mode_ui";

    internal const string RemoteKey = "CupModeConfig";

    const string FtueShownKey = "CupMode_FtueShown";
    const string Tag = "[KestraneCupMode]";

    static readonly string[] defaultPrizePackIds = ["deluxe_pack", "premium_pack", "basic_pack"];

    public static bool EventActive => CupModeController.Available && CupModeController.EventActive;

    /// <summary>
    /// One flag in the preferences, not in the cup's save: starting a new cup leaves it set, so the
    /// explanation does not come again.
    /// </summary>
    public static bool HasSeenInstructions => QVPrefs.GetInt(FtueShownKey) == 1;

    static int Level => KestraneEventProgress.GetSharedEventLevel();

    extension(QVGameManager game)
    {
        public string CupModeConfigStr => game.Configuration.Get<string>(RemoteKey);
    }

    public static void Initialize(string? configJson)
    {
        if (!CupModeController.Available)
            new Node(nameof(CupModeController)).Add<CupModeController>();
        // The config goes in before the refresh, which compares the player's level with its
        // eventUnlockLevel.
        CupModeController.SetConfig(ParseSharedConfig(configJson));
        RefreshAvailability();
    }

    public static void Disable() => CupModeController.Enabled = false;

    /// <summary>The unlock level is always the game's own, whatever the text says.</summary>
    public static CupModeConfig ParseSharedConfig(string? configJson)
    {
        CupModeConfig? parsed = null;
        try
        {
            parsed = Json.Read<CupModeConfig>(configJson);
        }
        catch (JsonException e)
        {
            Log.Warning($"{Tag} Failed to parse config: {e.Message}");
        }
        // Text that fails to parse or yields null falls back to a default config. A missing or
        // empty prize list becomes the three default packs, while a shorter list of its own is
        // kept.
        var config = (parsed ?? new()) with { eventUnlockLevel = DefaultEventUnlockLevel };
        return config.prizes is { Length: > 0 } ? config : config with { prizes = [.. defaultPrizePackIds] };
    }

    public static bool IsAvailable()
    {
        RefreshAvailability();
        return CupModeController.Enabled;
    }

    public static bool IsSharedAssetBundleReady() =>
        AssetManager.Available && AssetManager.Instance.HasLoadedBundle(SharedAssetBundleName);

    /// <summary>Shows the leaderboard of a cup, or the way into one. Without its pictures it waits for them.</summary>
    public static void Open()
    {
        if (!IsAvailable())
        {
            var why = ExperimentHelper.IsUpdate2026Enabled() ? "user level too low" : "user not in Update2026 experiment";
            Log.Info($"[ExperimentHelper] Cup Mode not available - {why}");
            return;
        }

        // Open hands itself over as the action to run later, so availability and state are checked
        // afresh then.
        if (BundleQueue.PutOff(Open, Tag, SharedAssetBundleName, IsSharedAssetBundleReady))
            return;
        if (CupModeUserData.CurrentState != CupModeState.NotStarted)
            new CupModeCanvasDisplay().Open();
        else if (HasSeenInstructions)
            OpenStartDialog();
        else
            DialogController.Instance.ShowDialog(DialogType.CupModeInstructions, DialogShow.REPLACE_CURRENT);
    }

    public static void OpenStartDialog()
    {
        if (IsAvailable())
            DialogController.Instance.ShowDialog(DialogType.CupModeStartDialog, DialogShow.REPLACE_CURRENT);
    }

    public static void MarkInstructionsShown() => QVPrefs.SetInt(FtueShownKey, 1);

    public static void StartCupAndOpenLeaderboard()
    {
        if (!IsAvailable())
            return;
        if (CupModeUserData.CurrentState == CupModeState.NotStarted)
        {
            CupModeUserData.StartCup(CupModeController.Config);
            GameAnalyticsEvents.SendJoinGroupCupModeStart(Level, CurrencyController.GetBalance());
        }
        // Read again, since StartCup has just changed it. A cup in cooldown is only shown, and
        // with no cup Open would lead back to the dialogs.
        if (CupModeUserData.CurrentState != CupModeState.NotStarted)
            Open();
    }

    public static void OnWordsCompleted(int wordCount)
    {
        if (wordCount <= 0 || !EventActive)
            return;
        CupModeController.CategoriesCompleted(wordCount);
        CupModeController.LevelCompletedWithCategories(wordCount);
    }

    /// <summary>Pays a finished cup in its turn, at home as in the inn.</summary>
    public static void ProcessCooldownState() =>
        CupModeController.SettleCup(MainController.Available ? PayAtHome : CupModeController.ClaimReward);

    /// <summary>
    /// Each test guards the ones after it: the config is read only when there is a controller. With
    /// an unlock level of 35, level 34 is refused and 35 admitted.
    /// </summary>
    static void RefreshAvailability() =>
        CupModeController.Enabled = SaveFileManager.IsLoaded && CupModeController.Available
            && ExperimentHelper.IsUpdate2026Enabled() && Level >= CupModeController.Config.eventUnlockLevel;

    static void PayAtHome()
    {
        // Away from the home screen nothing is granted, so RewardClaimed stays false and the prize
        // waits. A null from GrantPrize means the cup was settled before; an empty prize is not
        // null, so a place without a reward gets its result shown too.
        if (ScreenManager2026.Instance.IsOnHomeScreen && CupModeUserData.GrantPrize("COLLECT") is { } prize)
            Celebrate(prize);
    }

    static void Celebrate(RewardItem[] prize)
    {
        var (summary, balance) = (CupModeUserData.Summary, CurrencyController.GetBalance());
        GameAnalyticsEvents.SendJoinGroupCupModeEnd(summary, Level, balance);
        CupResult.Show(prize);
        // A basic_pack with an amount of 2 reads "basic_pack:2"; an empty prize reads "none" and
        // its amounts sum to 0.
        var granted = prize.Length > 0 ? string.Join(',', prize.Select(reward => $"{reward.itemId}:{reward.amount}")) : "none";
        GameAnalyticsEvents.SendSearchCupModeReward(summary, granted, Level, balance, prize.Sum(reward => reward.amount));
    }
}
