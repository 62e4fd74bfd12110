using Kestrane.Game.Core.LiveEvents;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens;

/// <summary>The colours of the pass's two tracks, and the small parts that its screens share.</summary>
static class PassLook
{
    public static readonly SKColor Deep = 0xFF0B1448;
    public static readonly Skin Premium = new(0xFFE274F0, 0xFF8A32C8, 0xFF45197F);
    public static readonly FramedPanel PremiumCard =
        new(Premium.Top, Premium.Foot) { IsAcross = true, Corner = 36, RimWidth = 7 };

    public static EventTheme Theme => EventTheme.SeasonPass;

    /// <summary>The time left in the season.</summary>
    public static string TimeLeft() =>
        BattlePassManager.GetTimeRemaining() is { Ticks: > 0 } left ? EventTimerHelper.FormatTimeSpan(left) : "Reset soon";

    /// <summary>The castle and its trees, standing on the lower edge of a header.</summary>
    public static void Castle(this Node parent)
    {
        var image = parent.Part("Castle", Bottom(), (1080, 520)).Add(new Image { CatchesTouches = false });
        image.SetPicture(PassBundle.Sprite(KestraneBattlePassCallbacks.BannerSprite));
    }

    /// <summary>A golden button with the crown and a price.</summary>
    public static PushButton PriceButton(this Node parent, Place place, Action action, float width = 360, float height = 116)
    {
        var button = parent.Button(Skin.Gold, KestraneBattlePassBridge.PriceText, place, action, width, height);
        button.Node.Name = "Purchase";
        button.Label.Node.Fill(left: height, right: 16);
        button.Face.Node.Picture("UI/crown_icon", Left(height * 0.22f, up: 2), height * 0.76f);
        return button;
    }

    /// <summary>A picture on rays beside a heading and a sentence.</summary>
    public static void Point(this Node card, Place place, Picture? picture, string heading, string text)
    {
        var row = card.Framed(Theme.LightPanel with { Corner = 36, RimWidth = 5 }, place, (830, 170)).Node;
        row.Sunburst(Left(-10), 210, 0xC0FFD15C).Node.Icon(picture, Middle(), 130);
        var title = row.Heading(heading, TopLeft(200, 14), 48, Theme.Ink, 600);
        var sentence = row.Text(text, TopLeft(200, 70), 36, Theme.Skin.Lip, 610, lines: 2);
        (title.Align, title.MinSize, sentence.Align, sentence.MinSize) = (Align.Left, 32, Align.Left, 26);
    }
}
