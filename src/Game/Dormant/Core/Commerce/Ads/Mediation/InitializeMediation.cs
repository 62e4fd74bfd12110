namespace Kestrane.Game.Dormant.Core.Commerce.Ads.Mediation;

/// <summary>
/// Marks in the log when the ads' scene objects are created and started. Only the first one stays. Only the console makes one:
/// <c>GameAdManager</c> starts the ads.
/// </summary>
public sealed class InitializeMediation : StrictSingleton<InitializeMediation>
{
    protected override void OnCreated()
    {
        Log.Info("Hello");
        base.OnCreated();
    }

    protected override void OnStart() => Log.Info("Hello2");
}
