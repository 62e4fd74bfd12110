using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Features.DailyChallenge.Host;

namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>Invites the player to the puzzle of the day.</summary>
[DialogSlot(DialogType.DailyChallenge)]
sealed class DailyChallengeDialog : Dialog
{
    protected override void OnCreated()
    {
        var theme = EventTheme.SeasonPass with { Ribbon = EventTheme.Crimson };
        var card = this.EventCard(theme, "Today's puzzle", (920, 1020));
        var window = card.Part("Month", Top(130), (800, 414));
        window.Add(new Mask { Radius = 44 });
        window.Picture($"DailyChallenge/Months/{DailyChallengeController.Today.Month}", Middle(), 804);
        var date = DailyChallengeController.Instance.GetDailyChallengeDateString(withStreak: false, "", useLocalization: true);
        card.Plaque(theme, date, Top(510)).IsVerbatim = true;
        card.Text("A new puzzle waits for you every day.", Top(630), 46, Palette.White, lines: 2);
        card.Button(Skin.Gold, "Play", Bottom(60, right: 210), OnPlayNowClicked, 380, 160);
        card.Button(Skin.Violet, "Later", Bottom(60, right: -210), Close, 380, 160);
    }

    void OnPlayNowClicked()
    {
        Close();
        DailyPuzzle.Start(DailyChallenge.Instance.CurrentDailyChallengeLevel);
    }
}
