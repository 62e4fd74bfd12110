/*
 * Answers the event system's questions about levels, starting and configuration. While the flow is
 * active, levels and starts come from this game's progress and from the LiveEvent rows; otherwise
 * the base level and default minimum apply and TryInitialize refuses. The combo streak and chest
 * definitions are read from JSON through Read, which turns a parsing failure into a warning and a
 * default value.
 */
using System.Text.Json;
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame.Praise;

namespace Kestrane.Game.App.EventSystem;

/// <summary>This game's side of the event system. It starts events only for players who have the 2026 interface.</summary>
sealed class KestraneEventSystemHost(IReadOnlyList<LiveEvent> events) : EventSystemHostBase
{
    public override IReadOnlyList<LiveEvent> Events => events;

    static bool IsKestraneEventFlowActive => QVGameManager.Available && ExperimentHelper.IsUpdate2026Enabled();

    public override int GetPlayerLevel() =>
        IsKestraneEventFlowActive ? KestraneEventProgress.GetSharedEventLevel() : base.GetPlayerLevel();

    /// <summary>
    /// An event's own level wins over the default but is never below zero: -3 becomes 0.
    /// </summary>
    public override int GetUnlockLevel(LiveEvent liveEvent, int defaultMinLevel) =>
        IsKestraneEventFlowActive && liveEvent.UnlockLevel is { } own ? Math.Max(0, own()) : defaultMinLevel;

    public override bool ShouldReinitialize(LiveEvent liveEvent) =>
        IsKestraneEventFlowActive && liveEvent.ShouldReinitialize?.Invoke() == true;

    public override bool TryInitialize(LiveEvent liveEvent, Action<bool> onComplete)
    {
        // When this returns false, onComplete has not been called, so a caller must not wait for
        // it.
        if (!IsKestraneEventFlowActive || liveEvent is { Start: null, StartAndAnswer: null })
            return false;
        liveEvent.Start?.Invoke();
        // Only StartAndAnswer gets the callback. The true below says that a start was made, not
        // that it succeeded.
        liveEvent.StartAndAnswer?.Invoke(onComplete);
        return true;
    }

    public override void InitializeComboStreak()
    {
        // Checked first, so that a running streak does not have its config loaded over.
        if (ComboStreakManager.IsFeatureActive)
        {
            Log.Info("[EventSystemManager] ComboStreak already initialized");
            return;
        }

        var text = AssetManager.Available ? AssetManager.Instance.GetAssetBundle("data")?.Text("combo_streak_config") : null;
        if (text is not null)
            Log.Info("[EventSystemManager] ComboStreak config loaded from bundle");
        // A config that cannot be parsed gives null here, and the built-in default takes its
        // place.
        var config = Read<ComboStreakConfig>(text, "ComboStreak config") ?? ComboStreakConfig.CreateDefault();
        // A player exactly at the unlock level passes. The experiment matters here only through
        // GetPlayerLevel.
        if (GetPlayerLevel() < config.unlockLevel)
        {
            Log.Info($"[EventSystemManager] ComboStreak skipped — player level {GetPlayerLevel()} < {config.unlockLevel}");
            return;
        }

        ComboStreakManager.LoadConfig(config);
        Log.Info("[EventSystemManager] ComboStreak initialized");
    }

    /// <summary>
    /// Answers before it returns, with null if the definitions cannot be parsed.
    /// </summary>
    public override void LoadChestDefinitions(Action<ChestDefinitionsContainer?> onComplete) =>
        onComplete(Read<ChestDefinitionsContainer>(Resources.Text("chest_definitions"), "chest definitions"));

    static T? Read<T>(string? json, string what)
    {
        try
        {
            return Json.Read<T>(json);
        }
        catch (JsonException e)
        {
            Log.Warning($"[EventSystemManager] Failed to load {what}: {e.Message}");
            return default;
        }
    }
}
