/*
 * Builds the fixed parts of the path screen and holds the helpers that update its texts.
 * BuildScreen runs once from OnCreated and fills the fields, which Replay and the routines need
 * from then on. Path, crowd and badge share one board, so a place from PlaceOf fits them all.
 * ShowCounts, ShowTooltip and ShowPrompt then follow the run as it is replayed or animated.
 */
using System.Numerics;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <content>The sea with its islands, and the texts around them.</content>
sealed partial class SurvivalRunPathPopup
{
    SurvivalRunPath path = null!;
    SurvivalRunCrowd crowd = null!;
    Label levelsTabText = null!;
    Label playersTabText = null!;
    Label userCountText = null!;
    Node badge = null!;
    Node tooltip = null!;
    Node prompt = null!;
    /// <summary>
    /// Takes taps while the prompt is shown and at no other time, so a tap on the sea does not
    /// close the window in the middle of an animation.
    /// </summary>
    Button tapToDismissOverlay = null!;

    // The islands need the water to begin above the treasure, wherever the header stands.
    protected override Painting Backdrop(Vector2 sun, float horizon) => new Lagoon(Screen.IsLandscape ? 310 : horizon + 350);

    void BuildScreen()
    {
        var title = RunParts.Config.GetDisplayName();
        Build(RunParts.Theme, title, headerHeight: 232, summaryHeight: 190, SurvivalRunCoordinator.Instance.OnInfoRequested);
        this.ReleasesSea();
        ShowTimer(RunParts.TimeLeft);
        levelsTabText = Summary.Tab("Icons/Flag", "Levels", "", Bottom(10, right: -225));
        playersTabText = Summary.Tab("Avatars/Panda", "Players", "", Bottom(10, right: 225));

        // A tall window ends above the ribbon; a wide one has room for these.
        Scenery.Picture("Icons/Palm", Bottom(240), 380);
        Scenery.Sea("boat", Bottom(260, right: -380), 240);
        Scenery.Sea("dolphin", Bottom(260, right: 370), 190);

        var shores = Node.Part("Shores", Fill());
        shores.SiblingIndex = 1;
        shores.Sea("shore_left", BottomLeft(), 250);
        shores.Sea("shore_right", BottomRight(), 280);

        var board = Board(SurvivalRunPath.Width, SurvivalRunPath.Height);
        // Added ahead of the crowd and the badge, which are later children of the same board.
        path = board.Add(new SurvivalRunPath(Levels));
        crowd = board.Part("Crowd", Middle()).Add<SurvivalRunCrowd>();
        badge = board.Plate(Plates.Knob, Middle(), (290, 68)).Node;
        userCountText = badge.Text("", at => at.Fill(16, 0, 16, 4), 42, Theme.Ink);
        userCountText.MinSize = 28;
        tooltip = Bubble("Beat levels on your first try to advance to the next steps!", Middle(240, -562), 500, lines: 3);
        prompt = board.Part("Prompt", at => at.At(0.5f, 0, 0, 46).Pivot = new(0.5f), (560, 80));
        prompt.Outlined("Tap to continue", Fill(), 60, Theme.Ink);

        // The window itself takes the taps that none of its buttons wants.
        WindowRect.Add<Touchable>();
        tapToDismissOverlay = WindowRect.Add(new Button { HasNavigation = false });
        // Closing the window makes the coordinator run Hide, so no other screen follows by itself.
        tapToDismissOverlay.OnClick.Add(CloseWindow);
    }

    Node Bubble(string text, Place place, float width = 780, int lines = 2)
    {
        // The height follows the line count: 3 lines give 50 + 150 = 200. The bubble is a child of
        // the path and is placed in its coordinates.
        var bubble = path.Node.Framed(Theme.LightPanel, place, (width, 50 + lines * 50)).Node;
        bubble.Text(text, at => at.Fill(24, 10, 24, 10), 42, Theme.Ink, lines: lines).MinSize = 28;
        return bubble;
    }

    /// <summary>
    /// The caller names the island, because during an animation the crowd stands behind the level
    /// the player has really reached. The number of members is read afresh, so eliminations must be
    /// applied before this call.
    /// </summary>
    void ShowCounts(int island)
    {
        var members = SurvivalRunManager.RemainingUsers;
        levelsTabText.Text = $"{island}/{Levels}";
        playersTabText.Text = $"{members}/{RunParts.Config.totalUsersRequired}";
        userCountText.Text = $"{members} players";
        // Puts the badge 110 below the middle of the island.
        badge.Position = path.PlaceOf(island) + new Vector2(0, -110);
        badge.Show();
        badge.PopIn();
    }

    void ShowTooltip(bool isShown)
    {
        tooltip.ActiveSelf = isShown;
        // Starts from nothing even when the tooltip was visible before, so a replay lets it grow
        // again.
        tooltip.Scale = Vector2.Zero;
        tooltip.ScaleTo(1, 0.35).Ease(Ease.OutBack).Delay(0.3).Named("tooltip");
    }

    void ShowPrompt(bool isShown)
    {
        // Text and overlay switch together, so the window takes the tap exactly when it asks for
        // one.
        prompt.ActiveSelf = tapToDismissOverlay.Interactable = isShown;
        // A pulse cut short could leave the text at an odd size, hence the scale is reset as well.
        prompt.StopTweens();
        prompt.Scale = Vector2.One;
        if (!isShown)
            return;
        var fade = prompt.GetOrAdd<FadeGroup>();
        fade.Alpha = 0;
        fade.FadeTo(1, 0.4);
        // Waits for the 0.4 seconds of the fade.
        prompt.Pulse().Delay(0.4);
    }
}
