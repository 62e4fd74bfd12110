using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Core.Rewards.Chests;
using Kestrane.Game.Core.Rewards.Screens;
using SkiaSharp;

namespace Kestrane.Game.Core.LiveEvents.Screens;

/// <summary>
/// The stages of an event in a row, each with its reward: ticked when done, lit when current. A tap shows what a stage pays.
/// </summary>
public sealed class StageStrip(ScrollView view, EventTheme theme) : Component
{
    const float Step = 168;

    static readonly SKColor gold = 0xFFFFCB45;

    /// <summary>The picture of a stage, where that is not the one of its first reward.</summary>
    public Func<int, Picture?>? IconOf { get; set; }

    /// <summary>What stands below a stage that is not done yet, in place of its number.</summary>
    public Func<int, string>? CaptionOf { get; set; }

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
            BuildMarker(marker, number, number.CompareTo(currentStage), rewards);
            if (number == Math.Min(currentStage, totalStages))
                this.Run(ScrollTo(marker));
        }
    }

    void AddTrack(int steps, Plate plate)
    {
        if (steps > 0)
            view.Content.Plate(plate, Left(Step / 2, up: 12), (steps * Step, 18));
    }

    void BuildMarker(Node marker, int number, int order, RewardItem[] rewards)
    {
        var (isDone, isCurrent) = (order < 0, order == 0);
        var face = marker.Part("Face", Fill());
        var disc = isCurrent
            ? new Plate(0xFFFFFDE8, 0xFFFFE08A) { Rim = gold, RimWidth = 10 }
            : new Plate(theme.Skin.Foot, theme.Skin.Lip) { Rim = isDone ? Skin.Green.Top : theme.Skin.Top, RimWidth = 6 };
        var size = isCurrent ? 138 : 114;
        if (isCurrent)
            face.Sunburst(Middle(up: 12), 230, gold);
        face.Plate(disc with { Corner = 0.5f, Shadow = 6 }, Middle(up: 12), (size, size));
        var icon = IconOf?.Invoke(number) ?? RewardHelper.ConvertReward(rewards[0]).Icon;
        face.Icon(icon, Middle(up: 16), size * 0.76f).Color = Palette.White.Fade(isDone ? 0.7f : 1);
        var tag = isCurrent
            ? Plate.Round(Skin.Gold) with { Rim = Palette.White }
            : Plate.Flat(theme.Ink) with { Rim = theme.Skin.Top };
        var caption = isDone ? null : CaptionOf?.Invoke(number);
        face.Plate(tag with { RimWidth = 3 }, Bottom(6), (caption is null ? 68 : 156, 46)).Node
            .Text(caption ?? $"{number}", Fill(), caption is null ? 36 : 31, isCurrent ? Palette.Umber : Palette.White);
        if (isDone)
            face.Tick(Middle(44, 52), 50);
        Buttons.Pressable(marker, face, () => ChestContentTooltip.Show(marker, Describe(ChestManager.Expand(rewards))));
    }

    IEnumerator ScrollTo(Node marker)
    {
        yield return null;
        yield return null;
        if (!marker.IsDestroyed)
            view.Centre(marker);
    }
}
