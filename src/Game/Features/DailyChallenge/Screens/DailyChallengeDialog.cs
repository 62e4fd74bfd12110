using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Features.DailyChallenge.Host;
using Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>Invites the player to the puzzle of the day, and shows how far their month has come.</summary>
[DialogSlot(DialogType.DailyChallenge)]
sealed class DailyChallengeDialog : Dialog
{
    const float SceneScale = 0.76f;

    static DateTime Today => DailyChallengeController.Today;

    static EventTheme Theme => MonthThemes.Of(Today);

    protected override void OnCreated()
    {
        var card = Card("Today's puzzle", (960, 1270), (1800, 800), Theme.Card);
        var page = card.Part("Page", at => at.Fill(top: 90, bottom: 20));
        page.Add(new PairLayout(BuildPicture(page), BuildOffer(page), gap: 20, margin: 16));
    }

    static Node BuildPicture(Node page)
    {
        const float width = MonthScene.Width * SceneScale, height = MonthScene.Height * SceneScale;
        var block = page.Part("Month", Middle(), (width + 20, height + 90));
        var frame = block.Framed(Theme.Panel with { Corner = 52, RimWidth = 10 }, Top(), (width + 20, height + 20)).Node;
        var window = frame.Part("Window", Fill(10));
        window.Add(new Mask { Radius = 42 });
        window.Part("Sky", Fill()).Add(new Image { Painting = new EventBackdrop(Theme, new(width / 2, height * 0.4f), height + 8) });
        var scene = window.Part("Scene", Bottom(), (MonthScene.Width, MonthScene.Height));
        scene.Scale = new(SceneScale);
        scene.Add<MonthScene>().Show(Today);
        var date = DailyChallengeController.Instance.GetDailyChallengeDateString(withStreak: false, "", useLocalization: true);
        block.Ribbon(Skin.Gold, date, Bottom(14), 460, 130).IsVerbatim = true;
        return block;
    }

    Node BuildOffer(Node page)
    {
        var block = page.Part("Offer", Middle(), (860, 530));
        block.Text("A new puzzle waits for you every day.", Top(), 46, Palette.White, 840, lines: 2);
        CalendarProgressBar.Build(block, Top(116), 860).Configure(Today);
        block.Button(Skin.Violet, "Later", BottomLeft(0, 10), Close, 340, 160);
        block.Button(Skin.Gold, "Play", BottomRight(0, 10), OnPlayNowClicked, 490, 160).Node.Pulse(1.03f);
        return block;
    }

    void OnPlayNowClicked()
    {
        Close();
        DailyPuzzle.Start(DailyChallenge.Instance.CurrentDailyChallengeLevel);
    }
}
