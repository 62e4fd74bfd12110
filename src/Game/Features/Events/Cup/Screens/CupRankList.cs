/*
 * Keeps one row per entry of the cup ranking and moves rows instead of rebuilding them.
 * PopulateList drops rivals who are gone, sizes the scrolled content, then finds or builds each
 * row, numbers it and sends it to its place. OnLateUpdate then shows or hides the pinned copy by
 * where the player's own row stands. PopulateList must run before ScrollToUserRank, which needs
 * PlayerRow.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>
/// The rows of the leaderboard, which glide to their places. While the player's row is scrolled out of sight, a copy of it
/// stays at the list's edge.
/// </summary>
sealed class CupRankList : Component
{
    const float RowStep = CupModeRankItem.Height + 22;
    const float Lead = 8;
    const float VisibilityMargin = 30;

    readonly Dictionary<CupLeaderboardUser, CupModeRankItem> rivalRows = [];
    ScrollView view = null!;
    CupModeRankItem? pinnedRow;

    /// <summary>Null until a ranking is shown.</summary>
    public CupModeRankItem? PlayerRow { get; private set; }

    public void PopulateList(CupRanking ranking)
    {
        var prizes = CupModeController.GetRewardItems();
        DropRivalsNotIn(ranking);
        view.Content.SizeDelta = new(0, 2 * Lead + ranking.Entries.Count * RowStep);
        foreach (var (index, user) in ranking.Entries.Index())
        {
            var row = RowOf(user, index == ranking.PlayerIndex, index);
            row.Setup(index + 1, user, prizes.ElementAtOrDefault(index));
            // Y grows upwards, so places are negative. A new row is built at its place, so only a
            // moved one needs the glide.
            if (row.Node.Position.Y != -TopOf(index))
                row.Node.MoveYTo(-TopOf(index), 0.3).Ease(Ease.OutCubic).Named("place");
        }

        PlayerRow!.Node.BringToFront();
        (pinnedRow ??= BuildPinnedRow(ranking.Player))
            .Setup(ranking.Place, ranking.Player, prizes.ElementAtOrDefault(ranking.PlayerIndex));
    }

    public void ScrollToUserRank(bool glide = true) => view.Centre(PlayerRow!.Node, glide);

    protected override void OnCreated() => view = Node.Part("List", Fill()).Add<ScrollView>();

    protected override void OnLateUpdate() => UpdatePinnedPosition();

    static float TopOf(int index) => Lead + index * RowStep;

    CupModeRankItem RowOf(CupLeaderboardUser user, bool isPlayer, int index)
    {
        if (isPlayer)
            return PlayerRow ??= Build();
        return rivalRows.TryGetValue(user, out var row) ? row : rivalRows[user] = Build();

        CupModeRankItem Build() =>
            view.Content.Part("Rank", Top(TopOf(index)), (EventWindow.PaneWidth, RowStep))
                .Add(new CupModeRankItem(user, isPlayer));
    }

    // A new cup may begin while the leaderboard is open.
    void DropRivalsNotIn(CupRanking ranking)
    {
        // ToList copies the rivals first, because the loop removes from the dictionary that Except
        // reads.
        foreach (var rival in rivalRows.Keys.Except(ranking.Entries).ToList())
        {
            rivalRows[rival].Node.Destroy();
            rivalRows.Remove(rival);
        }
    }

    CupModeRankItem BuildPinnedRow(CupLeaderboardUser player)
    {
        var holder = Node.Part("Your rank", Bottom(), (CupModeRankItem.Width + 64, RowStep + 24));
        holder.Add(new Image { Painting = CupParts.Theme.Pill with { Corner = 36, Shadow = 14 } });
        Buttons.Pressable(holder, holder, () => ScrollToUserRank());
        return holder.Add(new CupModeRankItem(player, isPlayer: true));
    }

    void UpdatePinnedPosition()
    {
        if (pinnedRow is null)
            return;
        // Distance of the row's middle from the list's middle, in the list's own space; positive
        // when the row is above.
        var aboveMiddle = Node.ToLocal(PlayerRow!.Node.ToWorld(PlayerRow.Node.Middle)).Y - Node.Middle.Y;
        // A row wholly inside is at most (height - RowStep) / 2 from the middle. With a height of
        // 1000 and a RowStep of 200 that is 400, so the copy appears beyond 430.
        pinnedRow.Node.ActiveSelf = Math.Abs(aboveMiddle) > (Node.Height - RowStep) / 2 + VisibilityMargin;
        pinnedRow.Node.At(0.5f, aboveMiddle > 0 ? 1 : 0);
    }
}
