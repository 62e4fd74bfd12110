using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.HiddenTreasure.Screens;

/// <summary>Explains the hidden treasure in three pictures, on the first visit and from the info button.</summary>
sealed class HiddenPuzzleFTUE : QVWindow
{
    static readonly EventTheme theme = EventTheme.HiddenTreasure;

    protected override bool AllowOnlyOneInstance => true;

    protected override double WinSeqOpenLength => 0.25;

    protected override double WinSeqCloseLength => 0.2;

    protected override void OnCreated()
    {
        var card = this.EventCard(theme, "How to play", (940, 1130));
        Step(card, 0, "Win levels to earn pickaxes!").Picture("UI/picks_icon", Middle(), 170);
        var dig = Step(card, 1, "Break tiles to uncover hidden gems.");
        dig.Icon(HiddenPuzzleManager.LoadSprite("ruby_2x2"), Middle(), 170);
        dig.Icon(HiddenPuzzleManager.LoadSprite("cover_2"), Middle(44, -44), 88);
        dig.Icon(HiddenPuzzleManager.LoadSprite("cover_1"), Middle(-44, -44), 88);
        Step(card, 2, "Fill the door with gems to win its prize.").Picture("UI/chest_gold_open", Middle(), 190);
        card.Button(Skin.Green, "Got it!", Bottom(50), CloseWindow, 480, 150);
    }

    /// <summary>A row with its text; answers the place for its picture.</summary>
    static Node Step(Node card, int index, string text)
    {
        var row = card.Framed(theme.LightPanel, Top(120 + index * 260), (830, 226)).Node;
        row.Text(text, at => at.Fill(left: 250, right: 30), 46, theme.Ink, lines: 3).Align = Align.Left;
        row.PopIn(0.08 * index);
        return row.Part("Picture", Left(24), (200, 200));
    }
}
