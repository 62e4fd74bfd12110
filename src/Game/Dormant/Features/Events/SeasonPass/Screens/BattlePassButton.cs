/*
 * Shows the pass button with badge, timer and pulse. OnCreated builds it, subscribes to the
 * bridge's state changes and draws the first state; from then on each change runs RefreshDisplay
 * again. A press asks the pass's callbacks for the screen and does nothing when there are none.
 */
using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SeasonPass;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Screens;

namespace Kestrane.Game.Dormant.Features.Events.SeasonPass.Screens;

/// <summary>
/// The shared way into the pass. It is seen once the pass has started, and pulses while rewards wait. The game uses the home
/// entry of <c>SeasonPassFeature</c>.
/// </summary>
sealed class BattlePassButton : Component
{
    /// <summary>
    /// The pulse scales this inner node, so the component's own Node keeps its size.
    /// </summary>
    Node look = null!;
    /// <summary>
    /// Set only while the button pulses.
    /// </summary>
    Tween? pulse;

    public Badge Badge { get; private set; } = null!;

    public void RefreshDisplay()
    {
        Node.ActiveSelf = BattlePassManager.IsInitialized;
        Badge.Count = KestraneBattlePassBridge.GetClaimableRewardCount();
        if (Badge.Count > 0)
        {
            // Starts a pulse only if none is running; otherwise every refresh with rewards waiting
            // would add another.
            pulse ??= look.Pulse(1.1f, 0.5);
            return;
        }

        // The scale goes back to one so the button does not keep a size from mid-pulse, and the
        // null lets the next reward start a new one.
        pulse?.Stop();
        (pulse, look.Scale) = (null, Vector2.One);
    }

    protected override void OnCreated()
    {
        look = Node.Part("Look", Fill());
        var face = look.Framed(PassLook.Theme.Panel with { Corner = 100, RaysAt = new(0.5f) }, Top(), (170, 170)).Node;
        face.Picture("UI/crown_icon", Middle(), 124);
        Badge = face.Badge();
        look.TimerPill(PassLook.Theme, Top(160), () => EventTimerHelper.FormatTimeSpan(BattlePassManager.GetTimeRemaining()));
        Buttons.Pressable(Node, face, () => BattlePassManager.Callbacks?.ShowBattlePassScreen());
        KestraneBattlePassBridge.OnStateChanged.Add(RefreshDisplay);
        RefreshDisplay();
    }
}
