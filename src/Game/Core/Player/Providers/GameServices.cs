using Kestrane.Game.Core.Player.Powerups;

namespace Kestrane.Game.Core.Player.Providers;

/// <summary>
/// How the story and the rewards reach the rest of the game. A slot keeps its first provider for as long as that lives; one
/// that nobody has filled, or whose component has gone with its scene, reads null.
/// </summary>
public static class GameServices
{
    static readonly PerGame<Dictionary<Type, object>> slots = new(() => new()
    {
        [typeof(ICoinProvider)] = new KestraneCoinProvider(),
        [typeof(IHintUndoBalanceProvider)] = HintUndoBalanceManager.Instance,
    });

    /// <summary>The one coin balance of the game; it is there from the start.</summary>
    public static ICoinProvider Coins => Get<ICoinProvider>()!;

    public static IHintUndoBalanceProvider HintUndoBalance => Get<IHintUndoBalanceProvider>()!;

    public static ILevelProgressProvider? LevelProgress => Get<ILevelProgressProvider>();

    public static ISceneLoaderProvider? SceneLoader => Get<ISceneLoaderProvider>();

    public static IAudioSettingsProvider? AudioSettings => Get<IAudioSettingsProvider>();

    public static IOnDemandPackProvider? OnDemandPacks => Get<IOnDemandPackProvider>();

    public static IMidGameSaveProvider? MidGameSave => Get<IMidGameSaveProvider>();

    public static IActiveRunPurchaseTracker? ActiveRunPurchaseTracker => Get<IActiveRunPurchaseTracker>();

    public static bool AreAllServicesAvailable => LevelProgress is not null && SceneLoader is not null;

    public static bool RegisterCoins(ICoinProvider? provider) => Register(provider);

    public static bool RegisterHintUndoBalance(IHintUndoBalanceProvider? provider) => Register(provider);

    public static bool RegisterLevelProgress(ILevelProgressProvider? provider) => Register(provider);

    public static bool RegisterSceneLoader(ISceneLoaderProvider? provider) => Register(provider);

    public static bool RegisterOnDemandPacks(IOnDemandPackProvider? provider) => Register(provider);

    public static bool RegisterMidGameSave(IMidGameSaveProvider? provider) => Register(provider);

    public static bool RegisterActiveRunPurchaseTracker(IActiveRunPurchaseTracker? provider) => Register(provider);

    /// <summary>A default provider gives way to any other.</summary>
    public static bool RegisterAudioSettings(IAudioSettingsProvider? provider) =>
        Register(provider, replaces: AudioSettings is IDefaultAudioSettingsProvider && AudioSettings != provider);

    /// <summary>For testers: puts a provider in place of the one that holds the slot.</summary>
    internal static void ReplaceOnDemandPacks(IOnDemandPackProvider provider) => Register(provider, replaces: true);

    static T? Get<T>()
        where T : class =>
        slots.Value.GetValueOrDefault(typeof(T)) is T provider and not Component { IsDestroyed: true } ? provider : null;

    static bool Register<T>(T? provider, bool replaces = false)
        where T : class
    {
        if (provider is null || (Get<T>() is not null && !replaces))
            return false;
        slots.Value[typeof(T)] = provider;
        return true;
    }
}
