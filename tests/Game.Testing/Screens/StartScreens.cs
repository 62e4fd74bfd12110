/*
 * Shows the loading screen and the dialogs that can come over it. Open starts the game with a slow
 * service, loading plays on to the FirebaseDeps stage, and Over takes the shown loading screen as
 * the start of a dialog's screen, so the dialogs depend on loading.
 */
using Kestrane.Game.Core.Online.Accounts;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Testing.Screens;

/// <summary>The start of the game, and the dialogs that can stop it.</summary>
static class StartScreens
{
    static readonly GameScreen loading = new("Start: loading", Open, stage => stage.UntilStage(LoadingStage.FirebaseDeps))
    {
        Seconds = 1,
    };

    static readonly GameScreen consent = Over("consent", () => new ConsentWindow().Open());

    static readonly GameScreen choices = Over("privacy choices", () => new ConsentWindow(Allowed.Improvement).Open());

    static readonly GameScreen connection = Over("no connection", () => Popups.ConnectionError(1001101));

    static readonly GameScreen update = Over("update", () => Popups.UpdateRequired(() => { }, () => { }));

    static readonly GameScreen space = Over("no space", () => Popups.NotEnoughSpace());

    static readonly GameScreen cannotSave = Over("cannot save", () => Popups.CannotSave());

    static readonly GameScreen data = Over("data error", () => Popups.DataError());

    static readonly GameScreen download = Over("download failed", () => Popups.ContentNeeded(() => { }));

    static readonly GameScreen outdated = Over("outdated content", () => Popups.OutdatedContent());

    static readonly GameScreen elsewhere = Over("another device", () => Popups.PlayedElsewhere());

    /// <summary>
    /// Uses StartStage directly, because WordStage would wait for a level to be seen. The delay of
    /// 60 holds the dependencies back so that the start stays at FirebaseDeps, and Expect names the
    /// time-out message that goes with it.
    /// </summary>
    static Stage Open() =>
        StartStage.Open(services: "\"Dependencies\": { \"Delay\": 60 }").Expect("FirebaseDeps timed out");

    static GameScreen Over(string name, Action open) => new($"Start: {name}", () => loading.Show(), _ => open());
}
