namespace Kestrane.Game.Core.Start.Manager;

/// <summary>
/// The startup stages. Their numbers appear in analytics and must not change; the game manager decides their order.
/// </summary>
public enum LoadingStage
{
    GameManagerInit = 0,
    FirebaseDeps = 1,
    RemoteConfig = 2,
    ConnectionCheck = 3,
    TrackingPrompt = 4,
    Ump = 5,
    VersionCheck = 6,
    AssetBundleInit = 7,
    AuthCheck = 8,
    LoadSaveData = 9,
    LoadMainScene = 10,
    AttributionPartnerInit = 11,
    EnterMainScene = 12,
    AdManagerInit = 14,
    SignInPrompt = 15,
    SetIOSSpotlight = 16,
    EndOfStartup = 17,
}
