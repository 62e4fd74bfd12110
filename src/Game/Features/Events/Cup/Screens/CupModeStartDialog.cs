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
        this.BelongsToCup();
        var (top, foot) = this.PairCard(CupParts.Theme, "Cup", 610, 610);
        var banner = top.Framed(CupParts.Theme.Panel with { Corner = 52 }, Top(), (836, 468)).Node;
        banner.Icon(CupParts.Sprite("bg_wordpassbanner"), Middle(), 820);
        var length = EventTimerHelper.FormatTimeSpan(TimeSpan.FromSeconds(CupModeController.Config.eventDurationInSeconds));
        banner.TimerPill(CupParts.Theme, Bottom(-40), () => length);
        top.Text("Find more words than your rivals!", Bottom(4), 50, Palette.White).MinSize = 36;

        ShowPrizes(foot.Framed(CupParts.Theme.DarkPanel, Top(), (836, 310)).Node);
        var lives = foot.Text(
            $"Unlimited lives for {CupModeUserData.UnlimitedLivesMinutes} minutes", Top(346, 40), 42, 0xFFFFE2B8, 660);
        lives.MinSize = 32;
        lives.Node.Picture("UI/heart_icon", Left(-72), 76);
        foot.Button(Skin.Green, "Start", Bottom(), Start, 560, 170);
    }

    static void ShowPrizes(Node shelf)
    {
        var prizes = CupModeController.GetRewardItems().Take(CupParts.MedalPlaces).ToList();
        var packs = CupModeController.GetRewards();
        foreach (var (index, prize) in prizes.Index())
        {
            var spot = shelf.Part("Prize", Middle((index - (prizes.Count - 1) / 2f) * 266, 26), (220, 220));
            spot.Sunburst(Middle(), 270, 0xC0FFD15C);
            spot.Icon(RewardHelper.ConvertReward(prize).Icon, Middle(), 206);
            spot.Picture(CupParts.MedalOf(index + 1), TopLeft(-16, -4), 96);
            if (packs.Find(pack => pack.id == prize.itemId) is { cardCount: > 1 } known)
                spot.Text($"{known.cardCount} cards", Bottom(-54), 40, Palette.White, 250).MinSize = 30;
            spot.PopIn(0.1 + index * 0.08);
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
