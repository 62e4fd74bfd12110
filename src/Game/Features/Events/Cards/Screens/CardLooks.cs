using Kestrane.Game.Core.LiveEvents;
using Kestrane.Game.Core.LiveEvents.Screens;
using Kestrane.Game.Core.Rewards;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>The pictures and colours that the collection's screens share.</summary>
static class CardLooks
{
    public const string CardStar = "UI/spark_icon";

    public static readonly (float Width, float Height) CardSize = (312, 396);

    static readonly Skin[] setSkins =
    [
        EventTheme.HiddenTreasure.Skin, EventTheme.SurvivalRun.Skin, EventTheme.Jigsaw.Skin, EventTheme.Crimson, Skin.Violet,
        EventTheme.SeasonPass.Skin, Skin.Gold, EventTheme.Shop.Skin,
    ];

    public static EventTheme Theme => EventTheme.Cards;

    public static Picture? Back => Part(0);

    public static Picture? Front => Part(1);

    public static Picture? GoldFront => Part(2);

    public static Picture? Unknown => Part(15);

    // Screens open only while the collection runs.
    public static AlbumDefinition Album => StampCollectionManager.AlbumDefinition!;

    public static StampCollectionConfig Config => StampCollectionManager.Config!;

    public static Skin SkinOf(SetDefinition set) => setSkins[Math.Max(0, Album.sets.IndexOf(set)) % setSkins.Length];

    public static List<RewardItemVis> RewardsOf(SetDefinition set) =>
        RewardHelper.ConvertRewards(Config.GetSetReward(set)?.GetRewards());

    /// <summary>The names of albums, sets and cards come with the content, and stay as they are in every language.</summary>
    public static Label AsName(this Label label)
    {
        (label.IsVerbatim, label.Wrap, label.MinSize) = (true, false, Math.Min(label.MinSize, label.FontSize * 0.55f));
        return label;
    }

    /// <summary>The season's timer, for any screen.</summary>
    public static TimerPill MiniSeasonTimer(this Node parent, Place place) =>
        parent.TimerPill(Theme, place, () =>
            StampCollectionManager.GetTimeRemaining() is { } left ? EventTimerHelper.FormatTimeSpan(left) : "");

    public static void ShowProgress(this ProgressBar bar, int collected, int total) =>
        (bar.Text, bar.Value) = ($"{collected}/{total}", total > 0 ? (float)collected / total : 0);

    static Picture? Part(int number) =>
        Resources.Pictures("Cards_Sheet").FirstOrDefault(part => part.Name == $"Cards_Sheet_{number}");
}
