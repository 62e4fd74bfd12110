using Kestrane.Game.Core.Ads.Placement;
using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.PiggyBank.Screens;

/// <summary>Explains the bank in three steps.</summary>
[DialogSlot(DialogType.PiggyBankTutorial2026)]
sealed class PiggyBankTutorialDialog : Dialog
{
    static readonly EventTheme theme = EventTheme.Dusk with { Ribbon = EventTheme.Shop.Skin };

    protected override void OnCreated()
    {
        Node.Add<HideBannerWhenEnable>();
        var card = this.EventCard(theme, "Piggy Bank", (920, 1180));
        Step(card, 0, Pig.PictureOf(0.3f), "Win levels to drop coins into your bank.");
        Step(card, 1, Pig.PictureOf(1), $"It holds up to {PiggyBankManager.GetCapacity()} coins.");
        Step(card, 2, "UI/coins_4", "Break it whenever you like and take them all!");
        card.Button(Skin.Green, "Got it!", Bottom(56), Close, 520, 160);
        OnClosing.Add(static () => PiggyBankPrefs.IsTutorialShown = true);
    }

    static void Step(Node card, int index, string picture, string text)
    {
        var row = card.Plate(theme.Pill with { Corner = 44 }, Top(136 + index * 264), (800, 240)).Node;
        row.Sunburst(Left(10), 280, 0x90FFD8A0);
        row.Picture(picture, Left(30), 240);
        row.Text(text, at => at.Fill(left: 300, right: 24), 46, Palette.White, lines: 4).Align = Align.Left;
        row.PopIn(0.08 * index);
    }
}
