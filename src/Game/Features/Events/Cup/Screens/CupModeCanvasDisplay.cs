/*
 * Shows the cup's leaderboard as a podium, a list of ranks and a line on what to do next.
 * OnCreated builds the parts before the first Refresh, which fills them. Refresh stops a climb in
 * progress, draws the ranking for a starting score and, if the player has more by now, runs Climb,
 * which redraws it point by point through ShowScore. Signals for new ranks or a new nickname start
 * from the current score, so they show the result at once.
 */
using System.Collections;
using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Profile;

namespace Kestrane.Game.Features.Events.Cup.Screens;

/// <summary>
/// The cup's leaderboard. Points that were scored since the player last looked are counted up, and their row climbs with them.
/// </summary>
sealed class CupModeCanvasDisplay : EventWindow
{
    const double SecondsToLook = 0.6;
    const double SecondsPerPoint = 0.09;
    const double LongestClimb = 2;

    static readonly PerGame<(long CupStart, int Score)> lastSeen = new(() => default);

    CupRankList list = null!;
    CupPodium podium = null!;
    Label standing = null!;
    Routine? climb;
    int shownPlace;

    /// <summary>Whether the info button opens the intro screen, and not the game's own panel.</summary>
    public bool UsesIntroCanvas { get; init; }

    protected override void OnCreated()
    {
        Build(CupParts.Theme, "Cup", headerHeight: 620, summaryHeight: 160, onInfo: ShowInfo);
        this.BelongsToCup();
        Scenery.Icon(CupParts.Sprite("bunting"), Bottom(), 0).Node.Size = new(PaneWidth, 520);
        podium = Scenery.Part("Podium", Bottom(150), (620, 440)).Add<CupPodium>();
        ShowTimer(TimerText);
        standing = BuildStanding();
        Summary.PrizeShelf(Middle(up: -62), CupModeRankItem.Width).OnlyWhenWide();
        BodyGround();
        list = Body.Part("Ranks", at => at.Fill(bottom: 8)).Add<CupRankList>();
        CupModeUserData.OnRankUpdated.Add(Refresh, this);
        PlayerProfile.OnNicknameChanged.Add(Refresh, this);

        // A score seen in another cup says nothing about this one, so the count then starts at the
        // current score and nothing climbs.
        var (cupStart, seenScore) = lastSeen.Value;
        Refresh(cupStart == CupModeUserData.CupStartTicks ? seenScore : CupModeUserData.UserCollected);
    }

    /// <summary>
    /// A cup with an unclaimed prize stays OnCooldown beyond the end of its cooldown; the time left
    /// is then no longer positive and the timer stays blank.
    /// </summary>
    static string TimerText() =>
        CupModeUserData.CurrentState switch
        {
            CupModeState.InProgress => EventTimerHelper.FormatTimeSpan(CupModeUserData.TimeLeft),
            CupModeState.OnCooldown when CupModeUserData.TimeLeft is { Ticks: > 0 } left => EventTimerHelper.FormatNext(left),
            _ => "",
        };

    /// <summary>
    /// The first match wins, so the order counts. PointsToClimb is 21 with 100 points against 120,
    /// and 1 on a tie, as ties go to the rival.
    /// </summary>
    static string StandingText(CupRanking ranking) =>
        ranking switch
        {
            _ when !CupModeController.EventActive => $"The cup is over. Your final rank: {ranking.Place}.",
            { Player.score: 0 } => "Win levels: a point for every word on the board!",
            { PointsToClimb: 0 } => "You are in the lead. Keep it up!",
            { PointsToClimb: 1 } => "One more point to move up!",
            _ => $"{ranking.PointsToClimb} more points to move up!",
        };

    Label BuildStanding()
    {
        var sign = Summary.Plate(Theme.Pill, Middle(), (CupModeRankItem.Width, 88)).Node
            .Turns(Bottom(14), Middle(up: 160));
        sign.Picture("Icons/Megaphone", Left(14, up: 4), 96);
        var text = sign.Text("", at => at.Fill(left: 120, right: 40), 44, Palette.PaleGold);
        (text.MinSize, text.Wrap) = (30, false);
        return text;
    }

    void ShowInfo()
    {
        QVWindow info = UsesIntroCanvas ? new CupModeIntroCanvas(isInfoOnly: true) : new CupModeInlineFtueController();
        info.Open();
    }

    void Refresh() => Refresh(CupModeUserData.UserCollected);

    void Refresh(int fromScore)
    {
        climb?.Stop();
        // A climb that was stopped halfway may have left the row enlarged.
        list.PlayerRow?.Face.ScaleTo(1, 0.15).Named("lift");
        lastSeen.Value = (CupModeUserData.CupStartTicks, CupModeUserData.UserCollected);
        ShowScore(fromScore);
        if (fromScore < CupModeUserData.UserCollected)
            climb = this.Run(Climb(fromScore, CupModeUserData.UserCollected));
    }

    void ShowScore(int score)
    {
        var ranking = CupModeUserData.RankingWith(score);
        list.PopulateList(ranking);
        podium.Show(ranking);
        (standing.Text, shownPlace) = (StandingText(ranking), ranking.Place);
    }

    IEnumerator Climb(int from, int to)
    {
        var placeBefore = shownPlace;
        Layout.Now();
        list.ScrollToUserRank(glide: false);
        yield return Wait.Seconds(SecondsToLook);

        // Taken once for the whole climb, so PopulateList has to keep the same row for the player.
        var row = list.PlayerRow!.Face;
        row.ScaleTo(1.04f, 0.15).Named("lift");
        for (var score = from + 1; score <= to; score++)
        {
            ShowScore(score);
            // Whole-number division: over 6 points the argument goes 0, 1, 1, 2, 2, 3. Refresh
            // starts a climb only when the target is higher, so the divisor is at least 1.
            Sound.Play("Tick", 0.8f, Sound.Climb(3 * (score - from) / (to - from)));
            // 10 points take 0.09 s each, but 50 take 0.04 s each, which holds the count to about
            // 2 s.
            yield return Follow(Math.Min(SecondsPerPoint, LongestClimb / (to - from)));
        }

        yield return Follow(0.3);
        row.ScaleTo(1, 0.25).Ease(Ease.OutBack).Named("lift");
        Celebrate(row, placeBefore);
    }

    /// <summary>
    /// The driven value is ignored: the tween is a wait that keeps scrolling to the player's row
    /// while it moves.
    /// </summary>
    Tween Follow(double seconds) => Node.Drive(0, 1, seconds, _ => list.ScrollToUserRank(glide: false));

    void Celebrate(Node row, int placeBefore)
    {
        if (shownPlace == placeBefore)
            return;
        row.Glitter();
        Sound.Play(shownPlace == 1 ? "Fanfare" : "Star");
        if (shownPlace == 1)
            Node.Confetti();
    }
}
