using System.Diagnostics.CodeAnalysis;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards;

/// <summary>
/// The card collection: a season's album, the packs that fill it and what it pays. Before it has started, questions get neutral
/// answers and commands do nothing. When its season has ended it can be started with the next.
/// </summary>
public static partial class StampCollectionManager
{
    const string Tag = "[StampCollection]";

    static readonly PerGame<State> state = new(() => new());

    /// <summary>Reports whether a start has worked.</summary>
    public static readonly Signal<bool> OnInitialized = new();

    /// <summary>Raised with every card that comes out of a pack or a wild card, and whether it is new.</summary>
    public static readonly Signal<StampDefinition, bool> OnCardCollected = new();

    /// <summary>Raised with the balance before and after a purchase.</summary>
    public static readonly Signal<int, int> OnSparksChanged = new();

    public static readonly Signal<SetDefinition> OnSetCompleted = new();

    /// <summary>Reports whether it was completed in prestige mode.</summary>
    public static readonly Signal<bool> OnAlbumCompleted = new();

    public static readonly Signal<int> OnPackInventoryChanged = new();

    public static readonly Signal<int> OnWildCardsChanged = new();

    [MemberNotNullWhen(true, nameof(Config), nameof(AlbumDefinition))]
    public static bool IsInitialized => state.Value.IsInitialized;

    public static StampCollectionConfig? Config => state.Value.Config;

    public static AlbumDefinition? AlbumDefinition => state.Value.Album;

    public static bool IsUnlocked => IsInitialized && Callbacks.GetPlayerLevel() >= Config.unlockLevel;

    [MemberNotNullWhen(true, nameof(Config), nameof(AlbumDefinition))]
    public static bool IsSeasonActive => GetTimeRemaining() is not null && GameTime.UtcNow >= state.Value.Cycle?.Start;

    /// <summary>Whether it runs, and its season does not: that has ended, or was one of a clock that was wrong.</summary>
    public static bool HasSeasonEnded => IsInitialized && !IsSeasonActive;

    public static AlbumState CurrentState =>
        !IsUnlocked ? AlbumState.Locked
        : !IsSeasonActive ? AlbumState.Expired
        : StampCollectionUserData.IsPrestigeMode ? AlbumState.Prestige
        : StampCollectionUserData.TimesCompleted < 1 ? AlbumState.Active
        : AlbumState.Completed;

    public static float CompletionPercentage =>
        IsInitialized && Config.TotalCards > 0 ? 100f * StampCollectionUserData.UniqueCardsCollected / Config.TotalCards : 0;

    static IStampCollectionCallbacks Callbacks => state.Value.Callbacks!;

    /// <summary>Null outside a season.</summary>
    public static TimeSpan? GetTimeRemaining() =>
        IsInitialized && state.Value.Cycle?.End - GameTime.UtcNow is { Ticks: > 0 } left ? left : null;

    public static SetState GetSetState(string setId) =>
        !IsInitialized ? SetState.Locked
        : StampCollectionUserData.IsSetRewardClaimed(setId) ? SetState.RewardClaimed
        : StampCollectionUserData.IsSetCompleted(setId) ? SetState.Completed
        : FindSet(setId) is null ? SetState.Locked
        : GetSetProgress(setId).Collected == 0 ? SetState.Empty
        : SetState.InProgress;

    public static (int Collected, int Total) GetSetProgress(string setId) =>
        FindSet(setId) is { } set ? (StampCollectionUserData.GetCollectedCountForSet(set), set.cards.Count) : (0, 0);

    public static void LoadSprite(string spriteName, Action<Picture?> onComplete)
    {
        if (IsInitialized)
            Callbacks.LoadSprite(spriteName, onComplete);
        else
            onComplete(null);
    }

    /// <summary>
    /// Loads the season's rules, packs, album and chests, one after the other. A start that failed can be tried again.
    /// </summary>
    public static void Initialize(IStampCollectionCallbacks callbacks)
    {
        if ((IsInitialized && !HasSeasonEnded) || state.Value.IsInitializing)
        {
            Log.Warning($"{Tag} Already initialized or initializing");
            return;
        }
        ArgumentNullException.ThrowIfNull(callbacks);
        state.Value = new() { Callbacks = callbacks, IsInitializing = true };
        callbacks.LoadConfig(OnConfigLoaded);
    }

    public static void ResetProgress()
    {
        if (!IsInitialized)
            return;
        StampCollectionUserData.ResetAllData();
        EnterSeason();
    }

    static SetDefinition? FindSet(string setId) => IsInitialized ? AlbumDefinition.GetSetById(setId) : null;

    static void OnConfigLoaded(StampCollectionConfig? config)
    {
        if (config is null)
        {
            Fail("config");
            return;
        }
        state.Value.Config = config;
        if (Callbacks.GetCurrentSeasonEntry() is { } season
            && season.TryGetActiveCycle(GameTime.UtcNow, out var start, out var end, out _))
            state.Value.Cycle = (start, end);
        Callbacks.LoadPackDefinitions(OnPacksLoaded);
    }

    static void OnPacksLoaded(PackDefinitionsContainer? packs)
    {
        if (packs is null)
        {
            Log.Warning($"{Tag} Pack definitions not loaded, using legacy config");
        }
        else
        {
            PackDefinitionsManager.Initialize(Config!.packDefinitions = packs);
            Log.Info($"{Tag} Loaded {packs.packs?.Count ?? 0} pack definitions");
        }
        Callbacks.LoadAlbumDefinition(Config!.seasonId, OnAlbumLoaded);
    }

    static void OnAlbumLoaded(AlbumDefinition? album)
    {
        state.Value.Album = album;
        if (album is { sets.Count: > 0 })
            Callbacks.LoadChestDefinitions(OnChestsLoaded);
        else
            Fail("album definition");
    }

    static void OnChestsLoaded(ChestDefinitionsContainer? chests)
    {
        if (chests is null)
        {
            Log.Warning($"{Tag} Chest definitions not loaded");
        }
        else
        {
            ChestManager.Initialize(chests);
            Log.Info($"{Tag} Loaded {ChestManager.Chests.Count} chest definitions");
        }
        EnterSeason();
        (state.Value.IsInitialized, state.Value.IsInitializing) = (true, false);
        Log.Info($"{Tag} Initialized - Season: {Config!.seasonId}, Sets: {AlbumDefinition!.sets.Count}");
        OnInitialized.Raise(true);
    }

    // Between two seasons, and while the clock runs behind, the stored album stays as it is.
    static void EnterSeason()
    {
        if (state.Value.Cycle is { } cycle && StampCollectionUserData.MayStartSeason(Config!.seasonId, cycle.Start.Year))
            StampCollectionUserData.StartSeason(Config.seasonId, cycle.Start.Year);
        else
            state.Value.Cycle = null;
    }

    static void Fail(string what)
    {
        Log.Error($"{Tag} Failed to load {what}");
        state.Value.IsInitializing = false;
        OnInitialized.Raise(false);
    }

    sealed class State
    {
        public IStampCollectionCallbacks? Callbacks { get; init; }

        public StampCollectionConfig? Config { get; set; }

        public AlbumDefinition? Album { get; set; }

        /// <summary>Null when no season of the player's was running at the start.</summary>
        public (DateTime Start, DateTime End)? Cycle { get; set; }

        public bool IsInitialized { get; set; }

        public bool IsInitializing { get; set; }
    }
}
