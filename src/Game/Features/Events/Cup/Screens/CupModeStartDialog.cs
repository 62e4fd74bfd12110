using Kestrane.Game.Core.LiveEvents;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Features.Events.Cup.Host;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>Tells how long a cup lasts and what it pays, and starts one.</summary>
[DialogSlot(DialogType.CupModeStartDialog)]
sealed class CupModeStartDialog : Dialog
{
    protected override void OnCreated()
    {
        var card = this.CupCard("Cup", (940, 1200));
        var banner = card.Framed(CupParts.Theme.Panel with { Corner = 52 }, Top(110), (836, 468)).Node;
        banner.CupPicture("bg_wordpassbanner", Middle(), 820);
        var length = EventTimerHelper.FormatTimeSpan(TimeSpan.FromSeconds(CupModeController.Config.eventDurationInSeconds));
        banner.TimerPill(CupParts.Theme, Bottom(-40), () => length);
        card.Text("Find more words than your rivals!", Top(640), 48, Palette.White).MinSize = 32;
        ShowPrizes(card);
        card.Button(Skin.Green, "Start", Bottom(50), Start, 560, 170);
    }

    static void ShowPrizes(Node card)
    {
        var prizes = CupModeController.GetRewardItems().Take(CupModeRankItem.Medals.Count).ToList();
        foreach (var (place, prize) in prizes.Index())
        {
            var spot = card.Part("Prize", Middle((place - (prizes.Count - 1) / 2f) * 260, -240), (220, 220));
            spot.Sunburst(Middle(), 280);
            spot.Icon(RewardHelper.ConvertReward(prize).Icon, Middle(), 200);
            spot.Picture(CupModeRankItem.Medals[place], BottomLeft(), 96);
            spot.PopIn(0.1 + place * 0.08);
        }
    }

    void Start()
    {
        if (!IsShowing)
            return;
        OnClosed.Add(KestraneCupMode.StartCupAndOpenLeaderboard);
        Close();
    }
}
