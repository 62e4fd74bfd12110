/*
 * Puts the event's screen together and keeps it in step with VialSortManager and VialSortUserData.
 * OnCreated builds header, summary and board, then ShowState chooses between a playable stage and
 * a notice. When the table raises OnSolved, AwaitNextStage waits for the manager's level number to
 * differ from shownStage and calls ShowState again, so one window serves stage after stage. A
 * stage whose reward was already claimed when the window opens takes the same path through
 * ResumeClaim.
 */
using System.Collections;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Features.Events.VialSort.Screens;

/// <summary>
/// The screen of vial sort: the stages, the player's points, the stage's reward and the table that it is played on.
/// </summary>
sealed class VialSortPopup : EventWindow
{
    /// <summary>Longer than a host takes to show a reward that is still to come.</summary>
    const double ResumeDelay = 2.5;

    StageStrip strip = null!;
    SlicedProgressBarAutoAnimate progress = null!;
    Label levelLabel = null!;
    Counter points = null!;
    Node reward = null!;
    Node notice = null!;
    VialSortCabinet cabinet = null!;
    VialSortTable table = null!;
    /// <summary>
    /// The stage on the table, or 0 when there is none; AwaitNextStage compares the manager's level
    /// number with it.
    /// </summary>
    int shownStage;

    public static void OpenIfStarted()
    {
        VialSortManager.RefreshEventTransition();
        // The window is opened only after its pictures have been prepared; OnDestroyed releases
        // them.
        if (VialSortManager.IsInitialized)
            VialSortVisuals.PreparePictures().ThenOnMain(static _ => new VialSortPopup().Open());
    }

    public static string TimerText() => VialSortManager.Config?.FormatCountdown() ?? "";

    protected override void OnCreated()
    {
        Build(VialSortVisuals.Theme, "Vial Sort", headerHeight: 400, summaryHeight: 280, onInfo: ShowHelp);
        BuildCauldron();
        Props(VialSortVisuals.LeftProp, VialSortVisuals.RightProp);
        ShowTimer(TimerText);
        strip = Summary.StageStrip(Theme, Top(44));
        var bar = Summary.EventBar(Theme, Bottom(14), 960, height: 36);
        progress = bar.Node.Add(new SlicedProgressBarAutoAnimate(bar) { PopScale = 1.04f });
        BuildBoard(Board(1080, 1290));
        // Listeners are added after BuildBoard because they use points and table, which are null
        // until then.
        VialSortUserData.OnPointsChanged.Add(ShowPoints, this);
        VialSortManager.OnPointsEarned.Add((_, _) => points.Picture.Node.ScaleTo(1.2f, 0.15).Yoyo(2), this);

        ShowState(otherwise: "Next event coming soon!");
        // Has to follow ShowState, which sets shownStage.
        if (VialSortUserData.IsLevelRewardClaimed(shownStage))
            ResumeClaim();
        if (VialSortUserData.FtueSeen)
            return;
        // Set before the help opens, so a screen that closes within the 0.2 seconds still counts
        // as the first visit.
        VialSortUserData.FtueSeen = true;
        Node.After(0.2, ShowHelp);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        VialSortVisuals.ReleasePictures();
    }

    void ShowHelp()
    {
        if (IsShowing)
            PopupQueue.OpenUnasked(() => new VialSortFTUE().Open());
    }

    void BuildCauldron()
    {
        const float size = 230;
        var cauldron = Crest(size).Picture(VialSortVisuals.Cauldron, Bottom(), size).Node;
        cauldron.Part("Bubbles", Middle(up: 16), (120, 10)).Add(new Particles(VialSortVisuals.Bubbles));
        cauldron.PopIn(0.1);
    }

    void BuildBoard(Node board)
    {
        cabinet = VialSortCabinet.Build(board, Top(56));
        var tray = board.Framed(VialSortVisuals.Tray, Bottom(30), (1032, 264)).Node.Part("Tray", Fill());
        levelLabel = board.Plaque(Theme, "", Top(22), width: 300);
        points = board.Counter(VialSortVisuals.Points, TopLeft(50, 8), VialSortUserData.Points, width: 230);
        points.Pill.Painting = Theme.Pill;
        reward = board.Part("Reward", TopRight(50, 8), (230, 104));
        // Has the tray's place and size, so a message fills the room that the vials leave when no
        // stage is played.
        notice = board.Part("Notice", Bottom(30), (1032, 264));
        table = board.Add(new VialSortTable(cabinet, tray, VialSortToast.Build(board, Bottom(284))));
        table.OnSolved.Add(() => this.Run(AwaitNextStage()));
    }

    /// <param name="otherwise">What is said when the event is not running.</param>
    void ShowState(string otherwise)
    {
        var state = VialSortManager.CurrentState;
        // In any state but Active the stage stays null, which leads to the notice below.
        var stage = state == VialSortEventState.Active ? VialSortManager.CurrentLevelDefinition : null;
        shownStage = stage?.levelNumber ?? 0;
        // Held at the total: level number 8 of 7 stages reads 7 / 7.
        levelLabel.Text =
            $"{Math.Min(VialSortManager.CurrentLevelNumber, VialSortManager.TotalStages)} / {VialSortManager.TotalStages}";
        ShowReward(stage?.rewards ?? []);
        ShowStages();
        notice.DestroyChildren();
        if (stage is not null)
        {
            table.SetUpStage();
            return;
        }
        // SetUpStage clears for itself, but this branch must do it here: ShowEveryVial would
        // otherwise push the old shelf up into the history.
        table.Clear();
        if (state == VialSortEventState.Completed)
            cabinet.ShowEveryVial();
        ShowNotice(state == VialSortEventState.Completed ? ("Icons/Trophy", "Finished") : ("Icons/Calendar", otherwise));
    }

    void ShowNotice((string Icon, string Text) message)
    {
        notice.Sunburst(Left(40), 250, Skin.Gold.Top);
        notice.Picture(message.Icon, Left(70), 190).Node.PopIn();
        notice.Outlined(message.Text, at => at.Fill(300, 30, 60, 30), 96, Theme.Ink).Node.PopIn();
    }

    void ShowStages()
    {
        var (current, total) = (VialSortManager.CurrentLevelNumber, VialSortManager.TotalStages);
        strip.Show(total, current, stage => VialSortManager.Config?.GetLevelDefinition(stage)?.rewards);
        // Counts finished stages only: at stage 3 of 8 the bar stands at 0.25. A total of 0 gives
        // a full bar instead of a division by zero.
        progress.AnimateToValue(total < 1 ? 1 : (current - 1f) / total);
    }

    void ShowReward(RewardItem[] rewards)
    {
        reward.DestroyChildren();
        // Without rewards the corner stays empty. Otherwise the pill shows the first one only, and
        // its tooltip gets them all.
        if (RewardHelper.ConvertRewards(rewards) is not [var first, ..])
            return;
        var button = reward.Part("Stage reward", Fill());
        var pill = button.Plate(Theme.Pill, Middle(), (230, 74)).Node;
        pill.Text(first.Amount, at => at.Fill(left: 16, right: 100), 42, Palette.White);
        pill.Sunburst(Middle(66), 190, Theme.Skin.Top);
        pill.Icon(first.Icon, Middle(66, 4), 112);
        Buttons.Pressable(button, pill, () => ChestContentTooltip.Show(button, rewards));
    }

    void ShowPoints(int balance)
    {
        points.CountTo(balance, seconds: 0.2);
        // The balance decides which vials can be used, so the table has to follow each change.
        table.RefreshPoints();
    }

    // The reward popup was destroyed with a scene, or is still to come.
    void ResumeClaim()
    {
        // Waits for the level to move on, whether through the host's own popup or through the
        // resumption below.
        this.Run(AwaitNextStage());
        this.Schedule(ResumeDelay, () =>
        {
            // Both conditions are checked after the delay. If the host's popup is open by then,
            // this window is not on top; if it was already dismissed, the level has moved on to
            // one without a claim. Either way nothing is resumed twice.
            if (IsTopModal() && VialSortUserData.IsLevelRewardClaimed(VialSortManager.CurrentLevelNumber))
                VialSortManager.ResumePendingCompletedLevel();
        });
    }

    IEnumerator AwaitNextStage()
    {
        yield return Wait.Until(() => VialSortManager.CurrentLevelNumber != shownStage);
        // Read after the wait, since the event can run out in the meantime.
        var isExpired = VialSortManager.CurrentState == VialSortEventState.Expired;
        ShowState(otherwise: isExpired ? "Event Ended" : "Next event coming soon!");
    }
}
