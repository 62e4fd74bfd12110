namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>Invites the player to the puzzle of the day.</summary>
[DialogSlot(DialogType.DailyChallenge)]
sealed class DailyChallengeDialog : Dialog
{
    public DailyChallengeDialog() => (Title, Message) = ("Today's puzzle", "A new puzzle waits for you every day.");

    protected override void OnCreated()
    {
        var card = MessageCard("Icons/Calendar");
        card.Button(Skin.Gold, "Play", Bottom(60, right: 210), OnPlayNowClicked, 380);
        card.Button(Skin.Violet, "Later", Bottom(60, right: -210), OnLaterClicked, 380);
    }

    void OnPlayNowClicked()
    {
        Close();
        DailyPuzzle.Start(DailyChallenge.Instance.CurrentDailyChallengeLevel);
    }

    void OnLaterClicked() => Close();
}
