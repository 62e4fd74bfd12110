/*
 * Draws the closing panel as a button that works only while the player lacks the premium pass.
 * OnCreated calls Build first, then sets EndButton, then calls RefreshDisplay: an override of
 * Build cannot use EndButton yet, but one of RefreshDisplay finds everything ready.
 */
namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>The panel behind the last tier. This plain one serves a season without a bonus bank.</summary>
class BattlePassEnd(Action onClick) : Component
{
    public const float Width = 980;
    public const float Height = 580;

    protected QVButton EndButton { get; private set; } = null!;

    public virtual void RefreshDisplay() => EndButton.Enabled = !BattlePassManager.HasPremiumPass;

    protected override void OnCreated()
    {
        var look = new FramedPanel(0xFF7E3FD8, 0xFF2C1670) { Corner = 48, RimWidth = 10 };
        var panel = Node.Framed(look, Middle(up: 10), (Width, Height)).Node;
        Build(panel);
        EndButton = Buttons.Pressable(Node, panel, onClick);
        RefreshDisplay();
    }

    protected virtual void Build(Node panel) => panel.Emblem("Icons/Trophy", Middle(), 300);
}
