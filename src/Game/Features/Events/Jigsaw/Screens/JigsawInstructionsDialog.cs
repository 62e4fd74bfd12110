using Kestrane.Game.Core.Ads.Placement;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Features.Events.Jigsaw.Host;

namespace Kestrane.Game.Features.Events.Jigsaw.Screens;

/// <summary>Explains the jigsaw in three steps, and leads on to it.</summary>
[DialogSlot(DialogType.JigsawInstructions)]
public sealed class JigsawInstructionsDialog : Dialog
{
    static readonly (string Picture, string Text)[] steps =
    [
        ("Icons/Puzzle", "Win levels to earn puzzle pieces."),
        ("Icons/Hand", "Drag each piece to its place. A wrong place costs an extra piece!"),
        ("UI/chest_gold", "Finish pictures to win rewards."),
    ];

    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        var theme = EventTheme.Jigsaw;
        Node.Add<HideBannerWhenEnable>();
        var card = this.EventCard(theme, "Jigsaw", (920, 1130));
        var rows = steps.Select((step, i) =>
        {
            var row = card.Framed(theme.LightPanel, Middle(up: 320 - i * 250), (820, 216)).Node;
            row.Sunburst(Left(0), 216, theme.Skin.Top);
            row.Picture(step.Picture, Left(30), 156);
            row.Text(step.Text, at => at.Fill(220, 14, 28, 14), 44, theme.Ink, lines: 3).Align = Align.Left;
            return row;
        });
        card.Part("Reveal", Middle()).Add(new AutoAnimateSequence
        {
            AnimatedObjects = [.. rows],
            DelayBetweenObjects = 0.5,
            FadeInDuration = 0.5,
            PopScale = 1.1f,
        });
        card.Button(Skin.Green, "Got it!", Bottom(56), OnConfirm, 520, 160);
    }

    void OnConfirm()
    {
        if (!IsShowing)
            return;
        KestraneJigsawEvent.MarkInstructionsShown();
        OnClosed.Add(KestraneJigsawEvent.Open);
        Close();
    }
}
