using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Core.Player.Rewards.Chests;

/// <summary>Knows the chests by their ids, and grants, lists and sums up what is in them.</summary>
public static partial class ChestManager
{
    static readonly PerGame<State> state = new(() => new());

    public static bool IsInitialized => state.Value.Definitions is not null;

    /// <summary>Raised at the next <see cref="Initialize"/>, which then drops its listeners.</summary>
    public static Listeners OnInitialized => state.Value.OnInitialized;

    public static IReadOnlyList<ChestDefinition> Chests => state.Value.Definitions?.chests ?? [];

    /// <summary>Replaces both the definitions and the callbacks.</summary>
    public static void Initialize(ChestDefinitionsContainer? definitions, IChestCallbacks? callbacks = null)
    {
        if (definitions is null)
        {
            Log.Error("[ChestManager] Cannot initialize with null definitions");
            return;
        }

        var waiting = OnInitialized;
        (state.Value.Definitions, state.Value.Callbacks, state.Value.OnInitialized) = (definitions, callbacks, new());
        Log.Info($"[ChestManager] Initialized with {Chests.Count} chest definitions");
        waiting.Raise();
    }

    /// <summary>Installs the event host's chests, unless there are some already.</summary>
    public static void InitializeStandalone()
    {
        if (IsInitialized)
        {
            Log.Info("[ChestManager] Already initialized");
            return;
        }

        EventSystemManager.Host.LoadChestDefinitions(definitions =>
        {
            if (definitions is null)
            {
                Log.Warning("[ChestManager] Standalone initialization failed - no chest definitions found");
                return;
            }

            Initialize(definitions);
            Log.Info($"[ChestManager] Standalone initialization complete with {Chests.Count} chests");
        });
    }

    public static ChestDefinition? GetChest(string? chestId) =>
        string.IsNullOrEmpty(chestId) ? null : Chests.FirstOrDefault(chest => chest.id == chestId);

    /// <summary>Whether the chest is known, does not contain itself, and holds only what can be paid.</summary>
    public static bool CanGrant(string? chestId) =>
        GetChest(chestId) is { rewards: { } rewards } chest && Within(chest, () => rewards.All(RewardHelper.CanGrant));

    /// <summary>Copies of a chest's rewards; null for an unknown chest.</summary>
    public static List<RewardItem>? GetRewardsAsList(string? chestId) =>
        GetChest(chestId)?.rewards?.ConvertAll(entry => entry.ToRewardItem());

    /// <summary>The rewards with each chest replaced by its contents, one level deep; an unknown chest holds nothing.</summary>
    public static List<RewardItem> Expand(IEnumerable<RewardItem> rewards) =>
    [
        .. rewards.SelectMany(reward =>
            IsInitialized && reward.Is("chest") && !string.IsNullOrEmpty(reward.itemId)
                ? GetRewardsAsList(reward.itemId) ?? []
                : [reward]),
    ];

    /// <summary>Grants a chest's contents and answers with them; with null when there is no such chest.</summary>
    public static void GrantChest(string? chestId, string source, Action<List<RewardItem>?>? onComplete = null)
    {
        var chest = GetChest(chestId);
        if (chest is null)
            Log.Warning($"[ChestManager] Chest not found: {chestId}");
        GrantChest(chest, source, onComplete);
    }

    public static void GrantChest(ChestDefinition? chest, string source, Action<List<RewardItem>?>? onComplete = null)
    {
        if (chest?.rewards is not { } rewards)
        {
            onComplete?.Invoke(null);
            return;
        }

        var isGranted = Within(chest, () =>
        {
            rewards.ForEach(entry => Grant(entry, source));
            return true;
        });
        if (isGranted)
            Log.Info($"[ChestManager] Granted chest '{chest.id}' with {rewards.Count} rewards (source: {source})");
        else
            Log.Warning($"[ChestManager] Chest '{chest.id}' contains itself; it is granted once");
        onComplete?.Invoke(isGranted ? rewards.ConvertAll(entry => entry.ToRewardItem()) : null);
    }

    static void Grant(ChestRewardItem entry, string source)
    {
        if (state.Value.Callbacks is { } callbacks)
        {
            callbacks.GrantReward(entry, source);
        }
        else if (entry.Is(RewardVocabulary.Exclusive))
        {
            QVPrefs.SetInt("Chest_Item_" + entry.itemId, 1);
            Log.Info($"[ChestManager] Granted exclusive item: {entry.itemId}");
        }
        else if (entry.Is(RewardVocabulary.CardPacks) && entry.amount >= 0)
        {
            if (CardPackTypes.SourceOf(source) is null)
                Log.Warning($"[ChestManager] Unknown pack acquisition source '{source}'. Defaulting to EventReward.");
            RewardHelper.GrantReward(new(entry.rewardType, Math.Max(1, entry.amount), entry.itemId), source);
        }
        else
        {
            RewardHelper.GrantReward(entry.ToRewardItem(), source);
        }
    }

    // False, without running the step, when the chest contains itself.
    static bool Within(ChestDefinition chest, Func<bool> step)
    {
        if (!state.Value.Opened.Add(chest.id))
            return false;
        try
        {
            return step();
        }
        finally
        {
            state.Value.Opened.Remove(chest.id);
        }
    }

    sealed class State
    {
        public ChestDefinitionsContainer? Definitions { get; set; }

        public IChestCallbacks? Callbacks { get; set; }

        public Listeners OnInitialized { get; set; } = new();

        public HashSet<string> Opened { get; } = [];
    }
}
