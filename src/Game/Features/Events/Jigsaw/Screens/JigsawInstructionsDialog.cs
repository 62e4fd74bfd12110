/*
 * Builds a card of three help steps with a confirm button; confirming records the instructions as
 * shown and opens the jigsaw once this dialog has closed.
 */
using Kestrane.Game.Core.Commerce.Ads.Placement;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.Jigsaw.Host;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>Explains the jigsaw in three steps, and leads on to it.</summary>
[DialogSlot(DialogType.JigsawInstructions)]
public sealed class JigsawInstructionsDialog : Dialog
{
    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        Node.Add<HideBannerWhenEnable>();
        var card = this.StepsCard(
            EventTheme.Jigsaw,
            "Jigsaw",
            (Resources.Picture("Jigsaw/HelpEarn"), "Win levels to earn puzzle pieces."),
            (Resources.Picture("Jigsaw/HelpDrag"), "Drag each piece to its place. A mistake costs an extra piece!"),
            (Resources.Picture("Jigsaw/HelpFinish"), "Finish pictures to win rewards."));
        // The steps are picked by name from the card's children, so this has to follow StepsCard,
        // which creates them.
        card.Part("Reveal", Middle()).Add(new AutoAnimateSequence
        {
            AnimatedObjects = [.. card.Children.Where(part => part.Name == EventCards.StepName)],
            DelayBetweenObjects = 0.5,
            FadeInDuration = 0.5,
            PopScale = 1.1f,
        });
        card.StepsButton(Skin.Green, "Got it!", OnConfirm);
    }

    void OnConfirm()
    {
        // Once the dialog no longer shows, a further tap must not add Open to OnClosed again.
        if (!IsShowing)
            return;
        KestraneJigsawEvent.MarkInstructionsShown();
        // Added before Close, so that the listener is in place when the dialog reports that it has
        // closed.
        OnClosed.Add(KestraneJigsawEvent.Open);
        Close();
    }
}
