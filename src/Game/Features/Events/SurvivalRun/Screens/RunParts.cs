using Kestrane.Game.Core.Commerce.Ads.Placement;
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Features.Events.SurvivalRun.Host;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>What the screens of the survival run share.</summary>
static class RunParts
{
    public const string PlainName = "Survival run";

    public const float BannerHeight = 460;

    public static EventTheme Theme => EventTheme.SurvivalRun;

    /// <summary>The screens open only once the event is initialized.</summary>
    public static SurvivalRunConfig Config => SurvivalRunManager.Config!;

    public static string TimeLeft() => EventTimerHelper.FormatTimeLeft(SurvivalRunManager.EventTimeRemaining);

    public static string RivalName(int index, string fallback = "Player") =>
        SurvivalRunUserData.FakeUserNicknames.ElementAtOrDefault(index) ?? fallback;

    /// <summary>A card of the event in two blocks, which keeps the banner ad away and frees its pictures when it goes.</summary>
    public static (Node First, Node Second) RunCard(this QVWindow window, float firstHeight, float secondHeight)
    {
        window.Node.Add<HideBannerWhenEnable>();
        window.ReleasesPictures(KestraneSurvivalRunCallbacks.BundleName);
        var blocks = window.PairCard(Theme, Config.GetDisplayName(), firstHeight, secondHeight);
        window.CardTitle!.Explain(PlainName);
        return blocks;
    }

    /// <summary>A picture of the event's bundle.</summary>
    public static Image RunPicture(this Node parent, string name, Place place, float size) =>
        parent.Icon(AssetManager.Instance.LoadSprite(KestraneSurvivalRunCallbacks.BundleName, name), place, size);

    /// <summary>A view of the sea in a frame, at the top of a card's block.</summary>
    public static Node SeaBanner(this Node block, string name)
    {
        var frame = block.Framed(Theme.LightPanel with { Corner = 52 }, Top(), (EventCards.BlockWidth, BannerHeight)).Node;
        frame.RunPicture(name, Middle(), EventCards.BlockWidth - 16);
        return frame;
    }

    /// <summary>A light tab with a picture, a caption and a value, which is returned.</summary>
    public static Label Tab(this Node parent, string picture, string caption, string value, Place place)
    {
        var tab = parent.Framed(Theme.LightPanel with { Corner = 38, RimWidth = 6 }, place, (400, 126)).Node;
        tab.Picture(picture, Left(22), 96);
        tab.Text(caption, TopRight(16, 8), 36, Theme.Skin.Lip, width: 260).MinSize = 24;
        var label = tab.Heading(value, BottomRight(16, 4), 58, Theme.Ink, width: 260);
        label.MinSize = 36;
        return label;
    }

    /// <summary>Lets something rock on the waves.</summary>
    public static void Bob(this Node node, double seconds, float degrees = 4)
    {
        node.Sway(degrees, seconds * 1.3);
        node.Hover(10, seconds);
    }
}
