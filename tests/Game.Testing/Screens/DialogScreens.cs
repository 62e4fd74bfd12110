/*
 * Describes the dialogs that lie over a running level. Over builds nearly all of them: it starts
 * level 12, lets it run for a second and then calls the given action, while Dialog narrows this to
 * a DialogType. Only the invitation differs, as it continues from the log-in screen.
 */
using Kestrane.Game.Core.Online.Social;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.DailyCheckIn.Screens;

namespace Kestrane.Game.Testing.Screens;

/// <summary>The small questions and messages.</summary>
static class DialogScreens
{
    static readonly GameScreen newLook = Dialog("new look", DialogType.RevertToOldTheme);
    static readonly GameScreen sale = Dialog("starter sale", DialogType.StarterSale);

    static readonly GameScreen language = Over("language", _ => new LanguageSelection().Open());
    static readonly GameScreen system = Over("of the system", _ => Popups.Feedback(() => { }));

    static readonly GameScreen loading = Over("loading", _ =>
        Parts.Overlay("Loading", Layers.Windows, turns: true).Add<LoadingScreen>().SetActiveStatus(true));

    static readonly GameScreen question = Over("question", _ =>
        DialogController.Instance.ShowOkDialog2026(
            "Exit Game", "Are you sure you want to exit?", null, () => { }, DialogShow.REPLACE_CURRENT));

    static readonly GameScreen gift = Over("gift", _ =>
    {
        // The grant is set first because the dialog is shown on the next line.
        QVGameManager.Instance.PushNotifGrant = 250;
        DialogController.Instance.ShowDialog(DialogType.ClaimMessage);
    });

    static readonly GameScreen rewards = Over("today's rewards", _ =>
    {
        var dialog = new RewardsScreenDialog();
        dialog.ShowRewards(new() { amount = 50, secondaryAmount = 20 }, onCollect: null);
        dialog.Show();
    });

    static readonly GameScreen logIn = Over("log in", _ => Invite());

    /// <summary>
    /// Start shows the log-in screen in full, its two seconds included, so the button is there to
    /// tap.
    /// </summary>
    static readonly GameScreen invite =
        new("Dialog: invite friends", () => logIn.Show(), stage => stage.Tap("Play with friends"));

    static void Invite() => new Node("Friends").Add<FacebookManager>().OnInviteFriendClick();

    internal static GameScreen Dialog(string name, DialogType type) => Over(name, _ => DialogController.Instance.ShowDialog(type));

    /// <summary>
    /// The action runs as the opening step, so Seconds counts from the moment the dialog is asked
    /// for.
    /// </summary>
    internal static GameScreen Over(string name, Action<Stage> open) =>
        new($"Dialog: {name}", () => WordStage.Start(level: 12).Seconds(1), open);
}
