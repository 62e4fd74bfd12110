/*
 * Connects the jigsaw's manager with this game's configuration, player level, rewards, popups and
 * analytics. The configuration is asked of the default bundle, with the remote JSON given at
 * construction and then the built-in defaults to fall back on, and it is normalized before the
 * manager gets it. Rewards go through the game's own helpers once pack names are mapped to its
 * pack types. The tracking methods add the player's level and balance as they are at the moment of
 * the call.
 */
using System.Text.Json;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Bundles;

namespace Kestrane.Game.Features.Events.Jigsaw.Host;

/// <summary>What the jigsaw takes from this game.</summary>
/// <param name="configJson">Remote config's definition, which serves when the bundle has none.</param>
public sealed class KestraneJigsawCallbacks(string? configJson) : JigsawPuzzleCallbacksBase
{
    readonly BundleConfigLoader<JigsawPuzzleConfig> configLoader = new();

    static int Level => KestraneEventProgress.GetJigsawEventLevel();

    static int Balance => CurrencyController.GetBalance();

    /// <summary>
    /// Takes a pack's tier name or its colour, in upper or lower case. Null and unknown ids count
    /// as Basic, so a misspelt id ends in a pack and not in an error.
    /// </summary>
    public static CardPackType GetPackType(string? itemId) =>
        itemId?.ToLowerInvariant() switch
        {
            "premium_pack" or "green_pack" => CardPackType.Premium,
            "deluxe_pack" or "blue_pack" => CardPackType.Deluxe,
            "premier_pack" or "purple_pack" => CardPackType.Premier,
            "golden_pack" or "red_pack" => CardPackType.Golden,
            _ => CardPackType.Basic,
        };

    /// <summary>
    /// NormalizeConfig turns null into the built-in configuration, so onComplete gets a usable one
    /// even if the loader hands over null.
    /// </summary>
    public override void LoadConfig(Action<JigsawPuzzleConfig?> onComplete) =>
        configLoader.LoadConfig(
            KestraneJigsawEvent.DefaultBundle,
            "jigsaw_config",
            config => onComplete(KestraneJigsawConfig.NormalizeConfig(config)),
            ParseRemoteConfigFallback);

    public override void LoadPuzzleImage(string? imageName, Action<Picture?> onComplete) =>
        KestraneJigsawEvent.LoadPuzzleImage(imageName, onComplete);

    public override int GetPlayerLevel() => Level;

    public override int GetLevelDifficulty() => 0;

    /// <summary>Card packs that are won before the collection is unlocked wait for it in the inventory.</summary>
    public override void GrantRewards(IReadOnlyList<RewardItem> rewards, string source) =>
        CurrencyController.WithoutReports(() =>
        {
            foreach (var reward in rewards.Where(reward => reward.amount > 0))
            {
                // Both names of a pack lead to one id: "green_pack" and "premium_pack" become that
                // of Premium. Other rewards keep theirs, and the grant gets a copy, so the
                // caller's item stays as it was.
                var itemId = reward.IsCardPack() ? GetPackType(reward.itemId).PackTypeToId() : reward.itemId;
                RewardHelper.GrantReward(reward with { itemId = itemId }, source);
            }
        });

    public override void ShowRewardPopup(IReadOnlyList<RewardItem> rewards, string title, Action onDismissed)
    {
        // Without rewards there is no popup to close, so the title goes into a toast and
        // onDismissed runs at once. Without that call, whoever waits for it would not go on.
        if (rewards.Count > 0)
        {
            RewardPopup.ShowRewards(title, "", KestraneJigsawRewardDisplayHelper.ConvertRewards(rewards), onDismissed);
            return;
        }
        Toast.ShowMessage(title);
        onDismissed();
    }

    public override void TrackPuzzleCompleted(int stageNumber, IReadOnlyList<RewardItem> rewards)
    {
        var run = JigsawPuzzleUserData.CurrentEventId;
        // The stage is looked up for the current run. If the configuration or the stage is
        // missing, the report still goes out, with an empty picture name and 0 pieces.
        var stage = JigsawPuzzleManager.Config?.GetStage(stageNumber, run);
        GameAnalyticsEvents.TrackJigsawPuzzleCompleted(
            NormalizeAnalyticsId(stage?.imageName), NormalizeAnalyticsId(run),
            stage?.TotalPieces ?? 0, JigsawPuzzleManager.PlacedPieceCount, rewards, Level, Balance);
    }

    public override void TrackAnalyticsEvent(string eventName, IReadOnlyDictionary<string, object?> parameters)
    {
        // Events that the analytics do not take are only logged, by name and without their
        // parameters.
        if (!GameAnalyticsEvents.TryTrackJigsawAnalyticsEvent(eventName, parameters, Level, Balance))
            Log.Info($"[KestraneJigsaw] {eventName}");
    }

    public override void TrackEventSummary(string eventId) =>
        GameAnalyticsEvents.TrackJigsawEventSummary(
            eventId, JigsawPuzzleUserData.TotalPointsEarned, JigsawPuzzleUserData.TotalCorrectPlacements,
            JigsawPuzzleUserData.RewardsClaimedStages.Count, Level, Balance);

    /// <summary>
    /// Gives ids one form for the reports: " Story_Scenes " becomes "story-scenes", and null an
    /// empty string.
    /// </summary>
    static string NormalizeAnalyticsId(string? id) => (id ?? "").Trim().ToLowerInvariant().Replace('_', '-');

    JigsawPuzzleConfig ParseRemoteConfigFallback()
    {
        if (!string.IsNullOrEmpty(configJson))
        {
            Log.Warning("[KestraneJigsaw] Falling back to remote-config jigsaw definition.");
            try
            {
                // The JSON text "null" reads as null without an exception, and so goes on to the
                // defaults as broken JSON does.
                if (Json.Read<JigsawPuzzleConfig>(configJson) is { } remote)
                    return remote;
            }
            catch (JsonException e)
            {
                Log.Warning($"[KestraneJigsaw] Failed to parse remote-config fallback: {e.Message}");
            }
        }
        Log.Warning("[KestraneJigsaw] Falling back to built-in jigsaw defaults.");
        return KestraneJigsawConfig.CreateDefaultConfig();
    }
}
