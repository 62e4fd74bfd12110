/*
 * Builds a popup with two buttons and runs the given action if the player agrees. No and the back
 * button share one handler, which only closes the window; DialogUI creates a new window for each
 * request and hands it SkipEpisode.
 */
using Kestrane.Game.Features.Story.Shell.Screens;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>Asks before an episode is skipped.</summary>
sealed class SkipConfirmWindow(Action skip) : StoryPopup
{
    public override void OnAndroidBackButtonPressed() => OnSkipConfirmNo();

    protected override void OnCreated()
    {
        var card = Sheet("Skip this episode?", (900, 740));
        var scene = card.Plate(Inset, Top(130), (800, 330)).Node;
        scene.Heroine("sad", BottomLeft(10, 3), (340, 390), wholeHeight: 600);
        scene.Text("You will miss what happens next.", at => at.Fill(340, 20, 36, 20), 52, lines: 3);
        card.Button(Skin.Violet, "Yes", Bottom(56, right: -210), OnSkipConfirmYes, 380);
        card.Button(Skin.Gold, "No", Bottom(56, right: 210), OnSkipConfirmNo, 380);
    }

    void OnSkipConfirmYes()
    {
        Log.Info("[DialogUI] Skip confirmed");
        // Closes first, so that the question is gone before the action moves the story on.
        CloseWindow();
        skip();
    }

    void OnSkipConfirmNo()
    {
        Log.Info("[DialogUI] Skip cancelled");
        CloseWindow();
    }
}
