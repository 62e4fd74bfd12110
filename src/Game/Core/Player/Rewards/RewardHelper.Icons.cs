using Kestrane.Game.Core.Player.Powerups;

namespace Kestrane.Game.Core.Player.Rewards;

/// <content>The pictures of rewards, and how a plain amount of each is shown.</content>
public static partial class RewardHelper
{
    static readonly string[] iconFolders = ["Story/UI/", "UI/", ""];
    static readonly int[] coinsOfPile = [50, 150, 400, 1000, 2000];
    static readonly PerGame<Func<string, Picture?>?> storyIcons = new(() => null);

    public static Picture? CoinIcon => LoadIcon("coin_icon");

    public static Picture? HintIcon => LoadIcon("hint_icon");

    public static Picture? UndoIcon => LoadIcon("undo_icon");

    public static Picture? StarIcon => LoadIcon("star_icon");

    public static Picture? HeartIcon => LoadIcon("heart_icon");

    public static Picture? ChestIcon =>
        LoadIcon("chest_icon") ?? LoadIcon("chest_bronze") ?? LoadIcon("chest_silver") ?? LoadIcon("chest_gold");

    public static Picture? GemIcon => LoadIcon("gem_icon");

    public static Picture? SparkIcon => LoadIcon("spark_icon");

    public static Picture? SneakPeekIcon => LoadIcon("booster_SneakPeek");

    public static Picture? HeadStartIcon => LoadIcon("booster_headStart");

    public static Picture? LuckyBreakIcon => LoadIcon("booster_lucky");

    public static Picture? TargetIcon => LoadIcon("booster_finalBullseye");

    public static Picture? MagnetIcon => LoadIcon("icon_magnet");

    public static Picture? PicksIcon => LoadIcon("picks_icon");

    public static Picture? JokerIcon => LoadIcon("joker_icon");

    public static Picture? FreeEntryIcon => LoadIcon("cards_icon");

    public static Picture? StockIcon => LoadIcon("booster_extra") ?? LoadIcon("Modifiers/modifier_plus5_badge");

    public static Picture? WildIcon => LoadIcon("booster_wild") ?? LoadIcon("Modifiers/modifier_wild_badge");

    public static Picture? PuzzlePieceIcon => LoadIcon("puzzle_icon");

    /// <summary>The pictures of the five packs, in the order of <see cref="Packs.CardPackType"/>.</summary>
    public static IReadOnlyList<Picture> CardPackIcons => Resources.Pictures("cardPacks_bakedSprites");

    /// <summary>Lets the story's pack serve icons too.</summary>
    public static void RegisterStoryIcons(Func<string, Picture?> load) => storyIcons.Value = load;

    /// <summary>
    /// The icon of this name: one of the boosters' own, one of the story's, or a resource. Null, without a log line, when there
    /// is none.
    /// </summary>
    public static Picture? LoadIcon(string? iconName) =>
        string.IsNullOrEmpty(iconName)
            ? null
            : HintUndoBalanceManager.Instance.GetCustomIcon(iconName)
                ?? storyIcons.Value?.Invoke(iconName)
                ?? iconFolders.Select(folder => Resources.Bundle.Picture(folder + iconName)).OfType<Picture>().FirstOrDefault();

    public static Picture? GetPackTypeSprite(string? packId) =>
        LoadIcon(packId)
            ?? CardPackIcons.ElementAtOrDefault((int)Packs.CardPackTypes.Parse(packId) % (int)Packs.CardPackType.Debug);

    /// <summary>A coin, or a pile that grows with the amount.</summary>
    public static Picture? CoinPile(int amount) =>
        coinsOfPile.Count(least => amount >= least) is > 0 and var size ? LoadIcon($"coins_{size}") : CoinIcon;

    public static RewardItemVis Coins(int amount) => ConvertReward(new("coins", amount));
}
