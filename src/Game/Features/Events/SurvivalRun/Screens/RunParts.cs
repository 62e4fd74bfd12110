using Kestrane.Game.Core.Ads.Placement;
using Kestrane.Game.Core.Bundles;
using Kestrane.Game.Core.LiveEvents;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SurvivalRun.Host;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>What the screens of the survival run share.</summary>
static class RunParts
{
    public static EventTheme Theme => EventTheme.SurvivalRun;

    /// <summary>The screens open only once the event is initialized.</summary>
    public static SurvivalRunConfig Config => SurvivalRunManager.Config!;

    public static string TimeLeft() =>
        SurvivalRunManager.EventTimeRemaining is { } left ? EventTimerHelper.FormatTimeSpan(left) : "";

    public static string RivalName(int index) => SurvivalRunUserData.FakeUserNicknames.ElementAtOrDefault(index) ?? "Player";

    /// <summary>A card of the event, which keeps the banner ad away and frees the sea's pictures when it goes.</summary>
    public static Node RunCard(this QVWindow window, (float Width, float Height) size)
    {
        window.Node.Add<HideBannerWhenEnable>();
        window.ReleasesSea();
        return window.EventCard(Theme, Config.GetDisplayName(), size);
    }

    public static void ReleasesSea(this QVWindow window) =>
        window.OnClosed.Add(static () =>
        {
            if (!QVModal.ModalOpen && AssetManager.Available)
                AssetManager.Instance.ReleasePictures(KestraneSurvivalRunCallbacks.BundleName);
        });

    public static Image Sea(this Node parent, string name, Place place, float size) =>
        parent.Icon(AssetManager.Instance.LoadSprite(KestraneSurvivalRunCallbacks.BundleName, name), place, size);

    /// <summary>The treasure island in its lagoon, as a framed picture.</summary>
    public static Node TreasureBanner(this Node card, Place place, float height)
    {
        var frame = card.Framed(Theme.LightPanel, place, (card.Width - 100, height)).Node;
        var view = frame.Part("View", Fill(8));
        view.Add(new Mask { Radius = 36 });
        view.Part("Lagoon", Fill()).Add(new Image { Painting = new Lagoon(height * 0.58f), CatchesTouches = false });
        view.Sea("island_treasure", Middle(up: height * 0.08f), height * 1.45f);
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
}
