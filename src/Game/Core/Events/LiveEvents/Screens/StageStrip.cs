using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Screens;
using SkiaSharp;

namespace Kestrane.Game.Core.Events.LiveEvents.Screens;

/// <summary>
/// The stages of an event in a row, each with its reward: ticked when done, lit when current. A tap shows what a stage pays.
/// </summary>
public sealed class StageStrip(ScrollView view, EventTheme theme) : Component
{
    const float Step = 168;
    const float EdgeMargin = 12;

    int shownStage;

    /// <summary>The picture of a stage, where that is not the one of its first reward.</summary>
    public Func<int, Picture?>? IconOf { get; set; }

    /// <summary>What stands below a stage that is not done yet, in place of its number.</summary>
    public Func<int, string>? CaptionOf { get; set; }

    /// <summary>The colour behind the captions of later stages, where that is not the theme's ink.</summary>
    public SKColor? LockedTag { get; set; }

    /// <summary>How the tooltip shows the rewards.</summary>
    public Func<IEnumerable<RewardItem>, List<RewardItemVis>> Describe { get; set; } = RewardHelper.ConvertRewards;

    /// <summary>
    /// Builds the row anew and scrolls to the current stage. Stages count from 1; one without rewards is left out.
    /// </summary>
    public void Show(int totalStages, int currentStage, Func<int, IEnumerable<RewardItem>?> rewardsOf)
    {
        var stages = Enumerable.Range(1, Math.Max(0, totalStages))
            .Select(number => (Number: number, Rewards: rewardsOf(number)?.ToArray() ?? []))
            .Where(stage => stage.Rewards.Length > 0)
            .ToArray();
        var row = view.Content;
        row.DestroyChildren();
        (row.AnchorMin, row.AnchorMax, row.Pivot) = (Vector2.Zero, new(0, 1), new(0, 0.5f));
        row.SizeDelta = new(stages.Length * Step, 0);
        AddTrack(stages.Length - 1, Plate.Flat(SKColors.Black.Fade(0.4f)));
        AddTrack(Math.Min(stages.Length - 1, stages.Count(stage => stage.Number < currentStage)), Plate.Round(Skin.Green));

        foreach (var (index, (number, rewards)) in stages.Index())
        {
            var marker = row.Part($"Stage {number}", Left(index * Step + 2), (Step - 4, 176));
            var icon = BuildIcon(marker, number, currentStage, number == totalStages, rewards);
            if (shownStage == currentStage - 1 && shownStage > 0 && (number == shownStage || number == currentStage))
                icon.Celebrate(delay: number == shownStage ? 0.2 : 0.5);

            if (number == Math.Min(currentStage, totalStages))
                this.Run(ScrollTo(marker));
        }

        shownStage = currentStage;
    }

    // The row fades out at both ends, where it would be cut off.
    protected override void OnCreated()
    {
        foreach (var (place, turn) in new[] { (Left(EdgeMargin), 0), (Right(EdgeMargin), 180) })
        {
            var edge = Node.Part("Edge", place, (40, 150)).Part("Fade", Fill());
            edge.Decorate(new EdgeFade(theme.Pill.Top));
            edge.Rotation = turn;
        }
    }

    void AddTrack(int steps, Plate plate)
    {
        if (steps > 0)
            view.Content.Plate(plate, Left(Step / 2, up: 12), (steps * Step, 18));
    }

    StageIcon BuildIcon(Node marker, int number, int currentStage, bool isGrandPrize, RewardItem[] rewards)
    {
        var icon = marker.Part("Face", Fill()).Add(new StageIcon(theme)
        {
            Picture = IconOf?.Invoke(number) ?? RewardHelper.ConvertReward(rewards[0]).Icon,
            Caption = CaptionOf?.Invoke(number) ?? $"{number}",
            IsCompleted = number < currentStage,
            IsCurrent = number == currentStage,
            IsGrandPrize = isGrandPrize,
            LockedTag = LockedTag ?? theme.Ink,
        });
        Buttons.Pressable(marker, icon.Node, () => ChestContentTooltip.Show(marker, Describe(ChestManager.Expand(rewards))));
        return icon;
    }

    IEnumerator ScrollTo(Node marker)
    {
        yield return null;
        yield return null;
        if (!marker.IsDestroyed)
            view.Centre(marker);
    }

    sealed record EdgeFade(SKColor Color) : Painting
    {
        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var paint = Brush.Across(0, size.Width, Color, Color.Fade(0));
            canvas.DrawRect(SKRect.Create(size), paint);
        }
    }
}
