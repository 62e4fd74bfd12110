/*
 * Draws one competitor's row and animates it as the standings change. LeaderBoard makes the rows
 * with Build and then calls the four setters on every update, so a row belongs to a position and
 * its occupant may change. The setters compare with the text already shown to decide whether
 * anything should move.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Player.Profile.Screens;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>One row of the rush's leaderboard: place, name and prize, above a lane on which the runner nears the flag.</summary>
sealed class LeaderboardEntry : Component
{
    const float Step = 202;
    const float LaneWidth = 790;
    /// <summary>
    /// Leaves 580 units of travel. The runner is 170 wide, so at the finish its right edge is at
    /// 750 and 40 units of the lane remain.
    /// </summary>
    const float Run = LaneWidth - 210;

    static readonly FramedPanel rivalLook = new FramedPanel(Palette.White, Palette.Paper) { Corner = 40, RimWidth = 5 }
        .WithRim(Skin.Violet);

    static readonly FramedPanel playerLook = new(0xFFFFF6C8, 0xFFFFC94A) { RimTop = Palette.White, Corner = 40 };

    Image medal = null!;
    Label rankNum = null!;
    Label playerName = null!;
    Label playerScore = null!;
    Label playerReward = null!;
    ProgressBar lane = null!;
    Node runner = null!;
    Image avatar = null!;

    /// <summary>
    /// The component sits on the framed panel's own node, because SetPlayer fetches the image there
    /// to swap the rival look for the player's. Rows start 202 apart and are 182 high, which leaves
    /// a gap of 20, and each pops in 0.06 seconds after the one above.
    /// </summary>
    public static LeaderboardEntry Build(Node rows, int row)
    {
        var panel = rows.Framed(rivalLook, Top(row * Step), (1000, Step - 20)).Node;
        panel.PopIn(0.05 + row * 0.06);
        return panel.Add<LeaderboardEntry>();
    }

    public static Picture? AvatarOf(BotInfo who) =>
        who.isPlayer ? AvatarProvider.LoadPlayerAvatar() : AvatarProvider.LoadRivalAvatar(who.botname);

    public void SetPlayer(BotInfo who)
    {
        // The name is empty until the first call, so a row bumps when its occupant changes but not
        // when it is first filled.
        if (playerName.Text is not "" && playerName.Text != who.botname)
            Node.PunchScale(0.03f, 0.3, elasticity: 0.5f);
        (playerName.Text, Node.Name) = (who.botname, who.isPlayer ? "Player" : "Rival");
        playerName.IsVerbatim = who.botname != PlayerNameManager.DefaultPlayerName;
        Node.Get<Image>()!.Painting = who.isPlayer ? playerLook : rivalLook;
        avatar.SetPicture(AvatarOf(who));
    }

    /// <param name="rank">Counted from 0; the first three show a medal in place of their number.</param>
    public void SetPlayerRank(int rank)
    {
        medal.SetPicture(rank < Podium.Places ? Resources.Picture(Podium.Medals[rank]) : null);
        // Relies on SetPicture having just switched the medal according to whether it got a
        // picture, so the two lines can't trade places. Rank 2 shows the bronze medal, rank 3 the
        // number 4.
        rankNum.Text = medal.Enabled ? "" : $"{rank + 1}";
    }

    /// <param name="score">The words found.</param>
    /// <param name="finish">The score at which the lane ends.</param>
    public void SetPlayerScore(int score, float finish)
    {
        // The label doubles as the memory of the last score. Without this check, each update of
        // the clock would start the animations again.
        if (playerScore.Text == $"{score}")
            return;
        playerScore.Text = $"{score}";
        // The divisor is at least 1, so a finish of 0 is harmless, and the clamp keeps the runner
        // on its lane. A score of 10 with a finish of 40 gives x = 145, and the lane fills to 185
        // / 790, about 0.23.
        var x = Run * Math.Clamp(score / Math.Max(1, finish), 0, 1);
        runner.MoveXTo(x, 0.7).Ease(Ease.OutCubic).Named("run");
        lane.MoveTo((x + 40) / LaneWidth, 0.7);
    }

    public void SetPlayReward(int coins) => playerReward.Text = $"{coins:N0}";

    protected override void OnCreated()
    {
        var ink = RushWindow.Look.Ink;
        medal = Node.Icon(null, Left(20), 136);
        rankNum = Node.Heading("", Left(16), 76, ink, 144);
        playerName = Node.Text("", TopLeft(178, 12), 48, ink, 560);
        playerName.Align = Align.Left;
        Node.Picture("Icons/Coin", TopRight(162, 16), 58);
        playerReward = Node.Text("", TopRight(30, 12), 48, ink, 124);
        playerReward.Align = Align.Left;

        lane = Node.EventBar(RushWindow.Look, BottomLeft(174, 34), LaneWidth, 54);
        lane.Fill.Painting = Plate.Bar(RushWindow.Look.Skin);
        lane.Node.Sticker("Icons/Flag", Right(-14), 80);
        // The score tag and the portrait are children of the runner, so moving this one node
        // carries both.
        runner = lane.Node.Part("Runner", Left(), (170, 92));
        var tag = runner.Plate(Plate.Chip(Skin.Violet), Right(), (140, 66)).Node;
        playerScore = tag.Heading("", at => at.Fill(left: 54, right: 10), 48, Palette.White);
        avatar = runner.Portrait(null, Left(-8), 92);
    }
}
