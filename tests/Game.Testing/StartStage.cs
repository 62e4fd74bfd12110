using Kestrane.Game.App;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Testing;

/// <summary>The whole game from its first frame on, with outside services that behave as a test wants.</summary>
public static class StartStage
{
    const string Configuration = "remote-configuration.json";
    const string Services = "local-services.json";

    // A publisher may switch the ads off, and have pages elsewhere. The tests do not depend on it.
    const string WithAds = "\"showNoAds\": false";

    /// <param name="configuration">What testers write into the remote configuration.</param>
    /// <param name="services">What testers write into the settings of the services.</param>
    /// <param name="scene">The first scene, if it is not that of a normal start.</param>
    /// <param name="options">Changes what else the game is started with.</param>
    /// <param name="prepare">What happens before the game begins, at restarts too.</param>
    public static Stage Open(
        string configuration = "",
        string services = "",
        string? scene = null,
        Func<GameOptions, GameOptions>? options = null,
        Action? prepare = null) =>
        Stage.Start(
            () =>
            {
                Settings.Current = Settings.Current with
                {
                    StoreLink = "Pages/Store",
                    PrivacyPage = "Pages/Privacy",
                    TermsPage = "Pages/Terms",
                };
                Write(Configuration, $"{WithAds}, {configuration}");
                Write(Services, services);
                ConsentService.Store(Allowed.Nothing);
                prepare?.Invoke();
                GameStart.Open(scene);
            },
            options: options);

    /// <summary>Changes the remote configuration for the next start.</summary>
    public static Stage Configure(this Stage stage, string configuration) =>
        stage.Write(Configuration, $"{WithAds}, {configuration}");

    /// <summary>Takes the device off the network for the next start.</summary>
    public static Stage GoOffline(this Stage stage) => stage.Serve("\"Offline\": true");

    /// <summary>Changes the settings of the services for the next start.</summary>
    public static Stage Serve(this Stage stage, string services) => stage.Write(Services, services);

    /// <summary>Plays until the start has come to a stage.</summary>
    public static Stage UntilStage(this Stage stage, LoadingStage wanted) =>
        stage.Until(() => QVGameManager.Available && QVGameManager.Instance.LoadingStage == wanted);

    /// <summary>What follows in the lines of the log that begin so.</summary>
    public static string[] LogOf(this Stage stage, string begin) =>
        [.. stage.Host.Log.Select(line => line.Message)
            .Where(line => line.StartsWith(begin))
            .Select(line => line[begin.Length..])];

    static Stage Write(this Stage stage, string name, string members)
    {
        File.WriteAllText(Path.Combine(stage.DataFolder, name), $"{{ {members} }}");
        return stage;
    }

    // What a test writes there itself is left to the next run.
    static void Write(string name, string members)
    {
        var path = Path.Combine(GameInstance.Current.Options.DataFolder, name);
        if (!File.Exists(path))
            File.WriteAllText(path, $"{{ {members} }}");
    }
}
