/*
 * Builds the window's fixed parts once and the sea as often as needed, and holds the small methods
 * that update the texts. BuildScreen must come first, as it makes the sea node that BuildSea
 * fills. The replay and its animations then call the Show methods whenever the island, the number
 * of players or the prompt changes.
 */
using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SurvivalRun.Host;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens.Sea;

/// <content>The sea with its islands, and the texts around them.</content>
sealed partial class SurvivalRunPathPopup
{
    /// <summary>
    /// Lasts as long as the window, while the path, crowd, badge and tooltip in it are replaced by
    /// each BuildSea.
    /// </summary>
    Node sea = null!;
    SurvivalRunPath path = null!;
    SurvivalRunCrowd crowd = null!;
    Label levelsTabText = null!;
    Label playersTabText = null!;
    Label userCountText = null!;
    Node badge = null!;
    Node tooltip = null!;
    Node prompt = null!;
    Label promptText = null!;
    Button tapToDismissOverlay = null!;

    protected override bool SpansWideWindow => true;

    // The water begins above the treasure.
    protected override Painting Backdrop(Vector2 sun, float horizon) => new Lagoon(horizon + (Screen.IsLandscape ? 170 : 350));

    void BuildScreen()
    {
        var title = RunParts.Config.GetDisplayName();
        Build(RunParts.Theme, title, headerHeight: 232, onInfo: SurvivalRunCoordinator.Instance.OnInfoRequested);
        TitleLabel.Explain(RunParts.PlainName);
        this.ReleasesPictures(KestraneSurvivalRunCallbacks.BundleName);
        ShowTimer(RunParts.TimeLeft);
        levelsTabText = AddTab("Icons/Flag", "Levels", side: -1);
        playersTabText = AddTab("Avatars/Panda", "Players", side: 1);

        var shores = Node.Part("Shores", Fill());
        shores.SiblingIndex = 1;
        shores.RunPicture("shore_left", BottomLeft(), 250);
        shores.RunPicture("shore_right", BottomRight(), 280);
        sea = Body.Part("Sea", Fill());
        // Added after the sea, so that it lies above it.
        prompt = Body.Part("Prompt", at => at.At(0.5f, 0, 0, 52).Pivot = new(0.5f), (560, 80));
        promptText = prompt.Outlined("", Fill(), 60, Theme.Ink);

        // The window itself takes the taps that none of its buttons wants.
        WindowRect.Add<Touchable>();
        // Works only while the prompt is shown; ShowPrompt switches both together.
        tapToDismissOverlay = WindowRect.Add(new Button { HasNavigation = false, Guard = TapGuard.Leaving });
        tapToDismissOverlay.OnClick.Add(OnSeaTapped);
    }

    // Below the timer in a tall window, beside the ribbon in a wide one.
    Label AddTab(string picture, string caption, int side)
    {
        var value = Header.Tab(picture, caption, "", Middle());
        // The label's parent is the tab's frame, which is what has to move. The side, -1 or 1,
        // mirrors the tab: 225 from the middle in a tall window, 690 in a wide one.
        value.Node.Parent!.Turns(Bottom(-180, side * 225), Bottom(54, side * 690));
        return value;
    }

    void BuildSea()
    {
        // References to the old path, crowd, badge or tooltip are of no use after this.
        sea.DestroyChildren();
        // Needs a sea that has been laid out. The chart keeps the size, by which FitSea later sees
        // whether it still fits.
        var chart = new SeaChart(sea.Size, Levels);
        path = sea.Part("Path", Middle()).Add(new SurvivalRunPath(chart));
        crowd = sea.Part("Crowd", Middle()).Add<SurvivalRunCrowd>();
        badge = sea.Plate(Plates.Knob, Middle(), (290, 68)).Node;
        userCountText = badge.Text("", at => at.Fill(16, 0, 16, 4), 42, Theme.Ink);
        userCountText.MinSize = 28;
        const string hint = "Beat levels on your first try to advance to the next steps!";
        tooltip = Bubble(sea, hint, Middle(chart.Hint.X, chart.Hint.Y), 500, lines: 3);
    }

    Node Bubble(Node parent, string text, Place place, float width, int lines)
    {
        // Each line adds 50 to the height, so two lines give 150 and three give 200.
        var bubble = parent.Framed(Theme.LightPanel, place, (width, 50 + lines * 50)).Node;
        bubble.Text(text, at => at.Fill(24, 10, 24, 10), 42, Theme.Ink, lines: lines).MinSize = 32;
        return bubble;
    }

    void ShowIsland(int island)
    {
        levelsTabText.Text = $"{island}/{Levels}";
        // Hangs 110 below the island's middle; it was hidden while the crowd hopped.
        badge.Position = path.Chart.IslandAt(island) + new Vector2(0, -110);
        badge.Show();
        badge.PopIn();
    }

    void ShowMembers(int members)
    {
        // Also called for each step of the badge's count, so both texts run down together.
        playersTabText.Text = $"{members}/{RunParts.Config.totalUsersRequired}";
        userCountText.Text = $"{members} players";
    }

    void ShowTooltip(bool isShown)
    {
        tooltip.ActiveSelf = isShown;
        tooltip.GrowIn(0.3);
    }

    void ShowPrompt(bool isShown)
    {
        // The text depends on isAnimatingWin, so set that before calling this.
        promptText.Text = isAnimatingWin ? "Tap to skip" : "Tap to continue";
        prompt.ActiveSelf = tapToDismissOverlay.Interactable = isShown;
        prompt.StopTweens();
        // Ends a pulse from an earlier call at its normal size.
        prompt.Scale = Vector2.One;
        if (!isShown)
            return;
        // The prompt outlives each replay, so its fade group is used again.
        var fade = prompt.GetOrAdd<FadeGroup>();
        fade.Alpha = 0;
        fade.FadeTo(1, 0.4);
        prompt.Pulse().Delay(0.4);
    }
}
