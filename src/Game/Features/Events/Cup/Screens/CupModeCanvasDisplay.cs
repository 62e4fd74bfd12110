using Kestrane.Game.Core.LiveEvents;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Profile;
using Kestrane.Game.Core.Profile.Screens;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>
/// The cup's leaderboard. While the player's row is scrolled out of sight, a copy of it stays at the list's edge.
/// </summary>
sealed class CupModeCanvasDisplay : EventWindow
{
    const float RowStep = CupModeRankItem.Height + 22;
    const float VisibilityMargin = 30;

    readonly List<CupModeRankItem> items = [];
    ScrollView scrollRect = null!;
    CupModeRankItem pinnedUserRank = null!;
    Node userRankInList = null!;
    Node podium = null!;

    protected override void OnCreated()
    {
        Build(CupParts.Theme, "Cup", headerHeight: 640, onInfo: static () => new CupModeInlineFtue().Open());
        this.ReleasesCupPictures();
        podium = Scenery.Part("Podium", Bottom(150), (620, 440));
        podium.PopIn(0.1);
        Props("UI/chest_gold", "Icons/Popper");
        ShowTimer(TimerText);

        scrollRect = Body.List(at => at.Fill(top: 44), spacing: 0);
        pinnedUserRank = Body.Part("Your rank", Bottom(), (PaneWidth, RowStep + 24)).Add<CupModeRankItem>();
        pinnedUserRank.Node.Add(new Image { Painting = Theme.Pill with { Corner = 44, Shadow = 14 } });
        Buttons.Pressable(pinnedUserRank.Node, pinnedUserRank.Node, ScrollToUserRank);
        PopulateList();
        CupModeUserData.OnScoresChanged.Add(PopulateList, this);
        PlayerProfile.OnNicknameChanged.Add(PopulateList, this);
    }

    protected override void OnLateUpdate()
    {
        var view = scrollRect.Node;
        var height = view.ToLocal(userRankInList.ToWorld(userRankInList.Middle)).Y - view.Middle.Y;
        var isOutOfSight = Math.Abs(height) > (view.Height - RowStep) / 2 + VisibilityMargin;
        pinnedUserRank.Node.ActiveSelf = isOutOfSight;
        pinnedUserRank.Node.At(0.5f, height > 0 ? 1 : 0, 0, height > 0 ? -44 : 0);
    }

    static string TimerText() =>
        CupModeUserData.CurrentState switch
        {
            CupModeState.InProgress => EventTimerHelper.FormatTimeSpan(CupModeUserData.TimeLeft),
            CupModeState.OnCooldown => EventTimerHelper.FormatNext(CupModeUserData.TimeLeft),
            _ => "",
        };

    void ScrollToUserRank() => scrollRect.Centre(userRankInList);

    void PopulateList()
    {
        var (ranking, prizes) = (CupModeUserData.Ranking, CupModeController.GetRewardItems());
        while (items.Count < ranking.Entries.Count)
            items.Add(scrollRect.Content.Part("Rank", Top(), (PaneWidth, RowStep)).Add<CupModeRankItem>());
        foreach (var (index, user) in ranking.Entries.Index())
            items[index].Setup(index + 1, user, index == ranking.PlayerIndex, prizes.ElementAtOrDefault(index));
        podium.DestroyChildren();
        foreach (var (index, user) in ranking.Entries.Take(3).Index().Reverse())
            AddToPodium(index + 1, user, index == ranking.PlayerIndex);
        userRankInList = items[ranking.PlayerIndex].Node;
        pinnedUserRank.Setup(
            ranking.Place, ranking.Entries[ranking.PlayerIndex], isPlayer: true, prizes.ElementAtOrDefault(ranking.PlayerIndex));
    }

    void AddToPodium(int place, CupLeaderboardUser user, bool isPlayer)
    {
        var (right, height, face) = place switch { 1 => (0, 200, 170), 2 => (-200, 160, 140), _ => (200, 136, 140) };
        var step = podium.Framed(CupModeRankItem.LookOf(place) with { Corner = 22 }, Bottom(0, right), (204, height)).Node;
        step.Heading($"{place}", Top(2), 64, Theme.Ink);
        step.Portrait(CupModeRankItem.AvatarOf(user, isPlayer), Top(4 - face), face, isPlayer);
        if (place == 1)
            step.Sticker("Icons/Crown", Top(-face - 84, right: -14), 116).Rotation = 10;
    }
}
