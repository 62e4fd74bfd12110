/*
 * Pairs a picture of the current month with an offer: the month's progress, "Later" and "Play".
 * Both buttons close the dialog, and "Play" then starts the current daily level. The dialog
 * remembers the day it was made for and closes itself as soon as the controller moves to another.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.DailyChallenge.Host;
using Kestrane.Game.Features.DailyChallenge.Screens.Calendar;

namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>Invites the player to the puzzle of the day, and shows how far their month has come.</summary>
[DialogSlot(DialogType.DailyChallenge)]
sealed class DailyChallengeDialog : Dialog
{
    const float BlockWidth = 860;
    const float Rim = 10;
    const float PictureWidth = BlockWidth - 2 * Rim;
    /// <summary>
    /// Fits the scene to the width inside the rim: 860 - 20 = 840, and 840 / 1080 is about 0.78,
    /// which makes the picture about 498 high.
    /// </summary>
    const float SceneScale = PictureWidth / MonthScene.Width;
    const float PictureHeight = MonthScene.Height * SceneScale;

    static DateTime Today => DailyChallengeController.Today;

    /// <summary>
    /// Read once, when the dialog is made. OnUpdate needs this fixed value to notice the change,
    /// while Today is read anew at each use.
    /// </summary>
    readonly DateTime day = DailyChallengeController.Instance.TodaysDate;

    static EventTheme Theme => MonthThemes.Of(Today);

    protected override void OnCreated()
    {
        var look = Theme.Card with { Top = Theme.Ground };
        var (picture, offer) = PairCard("Today's puzzle", (BlockWidth, PictureHeight + 80), (BlockWidth, 520), look);
        BuildPicture(picture);
        BuildOffer(offer);
    }

    // The next day's puzzle has an invitation of its own.
    protected override void OnUpdate()
    {
        if (DailyChallengeController.Instance.TodaysDate != day)
            Close();
    }

    static void BuildPicture(Node block)
    {
        var panel = Theme.Panel with { Corner = 52, RimWidth = Rim };
        // The frame is larger by the rim on each side, so the window inside it measures exactly
        // PictureWidth by PictureHeight. The block has 60 units more below, where the ribbon hangs
        // over the edge.
        var window = block.Framed(panel, Top(), (block.Width, PictureHeight + 2 * Rim)).Node.Part("Window", Fill(Rim));
        // The panel's corner of 52 less the rim of 10, so that the picture follows the frame's
        // inner edge.
        window.Add(new Mask { Radius = 42 });
        var sky = new EventBackdrop(Theme, new(PictureWidth / 2, PictureHeight * 0.4f), PictureHeight + 8);
        window.Part("Sky", Fill()).Add(new Image { Painting = sky });
        // Laid out at its full size and then scaled as a whole, because the scene places its parts
        // by fixed measures.
        var scene = window.Part("Scene", Bottom(), (MonthScene.Width, MonthScene.Height));
        scene.Scale = new(SceneScale);
        scene.Add<MonthScene>().Show(Today);
        var date = DailyChallengeController.Instance.GetDailyChallengeDateString(withStreak: false, "", useLocalization: true);
        block.Ribbon(Skin.Gold, date, Bottom(), 460, 130).IsVerbatim = true;
    }

    void BuildOffer(Node block)
    {
        block.Text("There is a new puzzle for you every day.", Top(), 46, Palette.White, block.Width, lines: 2);
        CalendarProgressBar.Build(block, Top(116), block.Width).Configure(Today);
        block.Button(Skin.Violet, "Later", BottomLeft(), Close, 340, 160);
        block.Button(Skin.Gold, "Play", BottomRight(), OnPlayNowClicked, 490, 160).Sheen();
    }

    void OnPlayNowClicked()
    {
        Close();
        DailyPuzzle.Start(DailyChallenge.Instance.CurrentDailyChallengeLevel);
    }
}
