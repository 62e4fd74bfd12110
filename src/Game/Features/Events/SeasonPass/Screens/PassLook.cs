using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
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

    public static Picture? Ticket => PassBundle.LoadBundledUiSprite("img_goldticket");

    /// <summary>The time left in the season.</summary>
    public static string TimeLeft() =>
        KestraneBattlePassBridge.TimeUntilSeasonReset is { Ticks: > 0 } left
            ? EventTimerHelper.FormatTimeSpan(left)
            : "Reset soon";

    /// <summary>The castle and its trees, standing on the lower edge of a header.</summary>
    public static Image Castle(this Node parent)
    {
        var image = parent.Part("Castle", Bottom(), (1080, 520)).Add(new Image { CatchesTouches = false });
        image.SetPicture(PassBundle.LoadBundledUiSprite(KestraneBattlePassCallbacks.BannerSprite));
        return image;
    }

    /// <summary>A golden button with the ticket and a price.</summary>
    public static PushButton PriceButton(this Node parent, Place place, Action action, float width = 360, float height = 116)
    {
        var button = parent.Button(Skin.Gold, KestraneBattlePassBridge.PriceText, place, action, width, height).Guard();
        button.Node.Name = "Purchase";
        button.Label.Node.Fill(left: height * 1.16f, right: 16);
        button.Face.Node.Icon(Ticket, Left(-height * 0.14f, up: 4), height * 1.36f);
        return button;
    }
}
