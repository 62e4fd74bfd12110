using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Events.Cards.Definitions;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>The pictures and colours that the collection's screens share.</summary>
static class CardLooks
{
    public const string CardStar = "UI/spark_icon";

    public static readonly (float Width, float Height) CardSize = (312, 396);

    static readonly Skin[] setSkins =
    [
        EventTheme.HiddenTreasure.Skin, EventTheme.SurvivalRun.Skin, EventTheme.Jigsaw.Skin, Skin.Crimson, Skin.Violet,
        EventTheme.SeasonPass.Skin, Skin.Gold, EventTheme.Shop.Skin,
    ];

    // By the number of stars, which is the rarity of a card or the kind of a pack.
    static readonly SKColor[] rarityColors = [0xFFB8C8E0, 0xFF7BE07A, 0xFF6CC4FF, 0xFFE08CFF, 0xFFFFD15C];
    static readonly SKColor[] packLights = [0xFF8A50D8, 0xFF20A8A0, 0xFF3C84F0, 0xFFB040E8, 0xFFE8508C];

    public static EventTheme Theme => EventTheme.Cards;

    public static Picture? Back => Part(0);

    public static Picture? Front => Part(1);

    public static Picture? GoldFront => Part(2);

    public static Picture? Unknown => Part(15);

    /// <summary>An empty one before the collection has started.</summary>
    public static AlbumDefinition Album => StampCollectionManager.AlbumDefinition ?? new();

    /// <inheritdoc cref="Album"/>
    public static StampCollectionConfig Config => StampCollectionManager.Config ?? new();

    public static Skin SkinOf(SetDefinition set) => setSkins[Math.Max(0, Album.sets.IndexOf(set)) % setSkins.Length];

    public static SKColor ColorOf(StampRarity rarity) => rarityColors[Math.Clamp((int)rarity, 1, rarityColors.Length) - 1];

    public static FestiveBackdrop BackdropOf(CardPackType type) => new(packLights[Math.Min((int)type, packLights.Length - 1)]);

    public static string GetPackTypeName(CardPackType type) =>
        type is CardPackType.Premier or CardPackType.Debug ? "Card Pack" : $"{type} Pack";

    /// <summary>The red label on a card that is new, and on a set that has one.</summary>
    public static Node NewBadge(this Node parent, Place place)
    {
        var look = Plate.Chip(Skin.Red) with { Corner = 18, Shadow = 4 };
        var badge = parent.Plate(look, place, (148, 60)).Node;
        badge.Heading("NEW!", Fill(8), 40, Palette.White).MinSize = 22;
        badge.Rotation = 14;
        return badge;
    }

    public static List<RewardItemVis> RewardsOf(SetDefinition set) =>
        RewardHelper.ConvertRewards(Config.GetSetReward(set)?.GetRewards());

    /// <summary>The names of albums, sets and cards come with the content, and stay as they are in every language.</summary>
    public static Label AsName(this Label label)
    {
        (label.IsVerbatim, label.Wrap, label.MinSize) = (true, false, Math.Min(label.MinSize, label.FontSize * 0.55f));
        return label;
    }

    /// <summary>What the completed album pays, beside its chest.</summary>
    public static Node GrandPrizePanel(this Node parent, Place place)
    {
        var panel = parent.Framed(Theme.DarkPanel, place, (820, 270));
        panel.CatchesTouches = false;
        panel.Node.Sunburst(Left(-10), 290, Skin.Gold.Top);
        panel.Node.Icon(Config.grandPrize?.GetRewardDisplay(), Left(20), 230);
        panel.Node.Heading("Grand Prize", TopRight(20, 14), 52, Skin.Gold.Top, 540);
        var display = panel.Node.Part("Rewards", BottomRight(20, 16), (540, 170))
            .Add(new RewardDisplay { MaxRewardsPerRow = 4, ShowsLabels = false });
        display.Show(RewardHelper.ConvertRewards(Config.grandPrize?.GetRewards()));
        foreach (var item in display.Items)
            item.ShowImmediate();
        return panel.Node;
    }

    /// <summary>The season's fan of cards, rising behind the ribbon of a header.</summary>
    public static void ShowFan(Node crest)
    {
        SeasonPicture.Show(crest, "header/1", Bottom(-96), (886, 426)).Node.PopIn(0.1);
        crest.SendToBack();
    }

    /// <summary>The season's timer, for any screen.</summary>
    public static TimerPill MiniSeasonTimer(this Node parent, Place place) =>
        parent.TimerPill(Theme, place, () => EventTimerHelper.FormatTimeLeft(StampCollectionManager.GetTimeRemaining()));

    static Picture? Part(int number) =>
        Resources.Pictures("Cards_Sheet").FirstOrDefault(part => part.Name == $"Cards_Sheet_{number}");
}
