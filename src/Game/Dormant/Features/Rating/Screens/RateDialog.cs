/*
 * Asks for a rating and passes the answer to the game's RateChecker. Each of the three answers
 * first runs a click handler of the base dialog, then records its own outcome, and ends in GoOn,
 * which loads the next level. The back button counts as "Later", so leaving that way does not
 * switch the question off.
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Dormant.Ui.Dialogs;
using Kestrane.Game.Features.Rating.Screens;
using Kestrane.Game.Ui.Mascots;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Dormant.Features.Rating.Screens;

/// <summary>
/// Asks the player to rate the game: now, later or never. The level then goes on. The game uses <c>RateGame</c>.
/// </summary>
[DialogSlot(DialogType.RateGame)]
sealed class RateDialog : YesNoDialog
{
    public override void OnAndroidBackButtonPressed() => OnLaterClick();

    protected override void OnCreated()
    {
        var card = Card("Do you like Kestrane?", (960, 1190));
        Mascot.OnPanel(card, Mood.Hello, Top(110), (860, 340));
        card.AddStarArc(Top(470));
        card.Text("How many stars do you give it?", Top(700), 44);
        card.Button(Skin.Gold, "Rate", Bottom(220), OnYesClick, 860, 170).Guard();
        card.Button(Skin.Violet, "Later", Bottom(50, right: 222), OnLaterClick, 415, 140);
        card.Button(Skin.Violet, "No, thanks", Bottom(50, right: -222), OnNoClick, 415, 140);
    }

    protected override void OnYesClick()
    {
        base.OnYesClick();
        Log.Info("Rate Button pressed");
        CUtils.RateGame();
        GameAnalyticsEvents.SendPushOpened("rate_me", "submit");
        // The rating is recorded as soon as the store was asked for; whether the player really
        // rated is not checked here.
        QVGameManager.Instance.RateChecker.RegisterUserRated();
        GoOn();
    }

    protected override void OnNoClick()
    {
        base.OnNoClick();
        Log.Info("Declined Button pressed");
        // Declining disables the question, where "Later" only postpones it.
        QVGameManager.Instance.RateChecker.DisableRate();
        GoOn();
    }

    void OnLaterClick()
    {
        // This calls the base handler and not this class's OnNoClick, which would also disable the
        // rating and load the next level a first time.
        base.OnNoClick();
        Log.Info("Remind Button pressed");
        QVGameManager.Instance.RateChecker.AskLater();
        GoOn();
    }

    /// <summary>
    /// A new answer must end here too, or the player would not get to the next level.
    /// </summary>
    static void GoOn() => MainController.Instance.LoadNextLevel();
}
