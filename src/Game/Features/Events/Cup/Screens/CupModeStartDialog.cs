/*
 * Offers a cup: the upper card shows its length, the lower one the prizes, the unlimited lives and
 * the button. Start only closes the dialog and leaves the rest to KestraneCupMode, which checks
 * availability again.
 */
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.Cup.Host;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>Tells how long a cup lasts and what it pays, and starts one.</summary>
[DialogSlot(DialogType.CupModeStartDialog)]
sealed class CupModeStartDialog : Dialog
{
    protected override void OnCreated()
    {
        this.BelongsToCup();
        var (top, foot) = this.PairCard(CupParts.Theme, "Cup", 610, 610);
        var banner = top.Framed(CupParts.Theme.Panel with { Corner = 52 }, Top(), (836, 468)).Node;
        banner.Icon(CupParts.Sprite("bg_wordpassbanner"), Middle(), 820);
        var length = EventTimerHelper.FormatTimeSpan(TimeSpan.FromSeconds(CupModeController.Config.eventDurationInSeconds));
        // The pill shows the configured length, formatted once; it does not count down, as no cup
        // is running yet.
        banner.TimerPill(CupParts.Theme, Bottom(-40), () => length);
        top.Text("Score more points than your rivals!", Bottom(4), 50, Palette.White).MinSize = 36;

        foot.PrizeShelf(Top(), 836);
        var lives = foot.Text(
            $"Unlimited lives for {CupModeUserData.UnlimitedLivesMinutes} minutes", Top(346, 40), 42, 0xFFFFE2B8, 660);
        lives.MinSize = 32;
        lives.Node.Picture("UI/heart_icon", Left(-72), 76);
        foot.Button(Skin.Green, "Start", Bottom(), Start, 560, 170).Sheen();
    }

    void Start()
    {
        if (!IsShowing)
            return;
        // Added before Close so that it runs on this closing; a dialog closed without the button
        // starts nothing. The check of IsShowing keeps a tap on a closed dialog from adding it
        // again.
        OnClosed.Add(KestraneCupMode.StartCupAndOpenLeaderboard);
        Close();
    }
}
