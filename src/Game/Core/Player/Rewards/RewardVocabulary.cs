/*
 * Maps the spellings of the built-in reward types to their looks. Display takes the first row
 * whose spellings contain the reward's lower-case key, then fills in picture, caption and
 * formatted amount. RewardHelper.ConvertReward asks here first and turns to registered displays
 * only on null, so a registered factory cannot replace the look of a type that has a row. Several
 * spelling arrays serve both the Powerups table and the rows, so a spelling added to one of those
 * reaches both.
 */
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Core.Player.Rewards.Chests;

namespace Kestrane.Game.Core.Player.Rewards;

/// <summary>The built-in reward types: their spellings, and how each is shown.</summary>
static class RewardVocabulary
{
    /// <summary>
    /// These arrays must stay above Powerups and rows: static fields are initialised in textual
    /// order, so an array moved below them would still be null when they take it. Spellings must be
    /// lower case, because RewardItem.Is compares them exactly with a lower-cased key.
    /// </summary>
    public static readonly string[] Coins = ["coins", "gold"];
    public static readonly string[] Gems = ["gem", "gems"];
    public static readonly string[] Hints = ["hint", "hints"];
    public static readonly string[] Undos = ["undo", "undos"];
    public static readonly string[] Lives = ["life", "lives"];
    public static readonly string[] Stars = ["star", "stars"];
    public static readonly string[] Sparks = ["spark", "sparks"];
    public static readonly string[] Jokers = ["joker", "jokers"];
    public static readonly string[] HeadStart = ["headstart", "head_start"];
    public static readonly string[] SneakPeek = ["sneakpeak", "sneakpeek", "sneak_peak"];
    public static readonly string[] LuckyBreak = ["luckybreak", "lucky_break"];
    public static readonly string[] Stock = ["stock", "stock+", "stock_plus", "free_stock", "extra_cards"];
    public static readonly string[] PuzzlePieces = ["puzzle_piece", "puzzlepiece", "jigsaw_piece"];
    public static readonly string[] CardPacks = ["card_pack", "cardpack"];
    public static readonly string[] RandomBooster = ["random_booster", "randombooster"];
    /// <summary>
    /// The rows do not use this array but repeat its spellings in pairs, as each pair has its own
    /// caption and picture. A spelling added only here gets no built-in look.
    /// </summary>
    public static readonly string[] Exclusive =
        ["cardback", "card_back", "avatarframe", "avatar_frame", "specialitem", "special_item"];

    /// <summary>The story's powerups with the types that pay them, and the type that pays minutes of free use, if any.</summary>
    public static readonly (PowerupType Powerup, string[] Types, string UnlimitedType)[] Powerups =
    [
        (PowerupType.Hint, Hints, ""),
        (PowerupType.Undo, Undos, ""),
        (PowerupType.Target, ["target"], ""),
        (PowerupType.Magnet, ["magnet"], ""),
        (PowerupType.Joker, Jokers, ""),
        (PowerupType.HeadStart, HeadStart, "unlimited_headstart"),
        (PowerupType.LuckyBreak, LuckyBreak, "unlimited_luckybreak"),
        (PowerupType.SneakPeek, SneakPeek, "unlimited_sneakpeak"),
    ];

    /// <summary>
    /// Has no plus sign, unlike the default format of a row: an amount of 30 reads "30 mins"
    /// instead of "+30".
    /// </summary>
    const string Minutes = "{0} mins";

    /// <summary>
    /// No spelling occurs in two rows, so their order does not matter; with a duplicate, the upper
    /// row would win. Pictures are functions, so they are fetched when a reward is shown and not
    /// when the table is built, and may depend on the reward, as the coin pile does on the amount.
    /// </summary>
    static readonly Row[] rows =
    [
        new(Coins, RewardType.Coins, "COINS", reward => RewardHelper.CoinPile(reward.amount)),
        new(Hints, RewardType.Hints, "HINTS", _ => RewardHelper.HintIcon),
        new(Undos, RewardType.Undos, "UNDOS", _ => RewardHelper.UndoIcon),
        new(Lives, RewardType.Lives, "LIVES", _ => RewardHelper.HeartIcon),
        new(["unlimited_lives"], RewardType.Lives, "LIVES", _ => RewardHelper.HeartIcon, Minutes),
        new(Stars, RewardType.Stars, "STARS", _ => RewardHelper.StarIcon),
        new(["magnet"], RewardType.Booster, "MAGNET", _ => RewardHelper.MagnetIcon),
        new(["target"], RewardType.Booster, "TARGET", _ => RewardHelper.TargetIcon),
        new(HeadStart, RewardType.Booster, "HEAD START", _ => RewardHelper.HeadStartIcon),
        new(["unlimited_headstart"], RewardType.Booster, "HEAD START", _ => RewardHelper.HeadStartIcon, Minutes),
        new(SneakPeek, RewardType.Booster, "SNEAK PEEK", _ => RewardHelper.SneakPeekIcon),
        new(["unlimited_sneakpeak"], RewardType.Booster, "SNEAK PEEK", _ => RewardHelper.SneakPeekIcon, Minutes),
        new(LuckyBreak, RewardType.Booster, "LUCKY BREAK", _ => RewardHelper.LuckyBreakIcon),
        new(["unlimited_luckybreak"], RewardType.Booster, "LUCKY BREAK", _ => RewardHelper.LuckyBreakIcon, Minutes),
        new(Jokers, RewardType.Booster, "JOKER", _ => RewardHelper.JokerIcon),
        new(["wild", "wildcard", "wild_card", "free_wild"], RewardType.Booster, "WILD", _ => RewardHelper.WildIcon),
        new(Stock, RewardType.Booster, "STOCK +", _ => RewardHelper.StockIcon),
        new(["entry", "freeentry", "free_entry"], RewardType.Custom, "FREE ENTRY", _ => RewardHelper.FreeEntryIcon),
        new(Gems, RewardType.Custom, "GEMS", _ => RewardHelper.GemIcon),
        new(Sparks, RewardType.Custom, "SPARKS", _ => RewardHelper.SparkIcon),
        new(PuzzlePieces, RewardType.Custom, "PUZZLE PIECE", _ => RewardHelper.PuzzlePieceIcon),
        new(["picks", "pickaxe", "pickaxes"], RewardType.Custom, "HAMMERS", _ => RewardHelper.PicksIcon),
        new(RandomBooster, RewardType.Custom, "RANDOM BOOSTER", _ => RewardHelper.JokerIcon),
        new(CardPacks, RewardType.CardPack, "CARD PACK", reward => RewardHelper.GetPackTypeSprite(reward.itemId)),
        new(["chest"], RewardType.Custom, "CHEST", IconOfChest, ""),
        new(["cardback", "card_back"], RewardType.Custom, "CARD BACK", OwnIcon("card_back"), "EXCLUSIVE"),
        new(["avatarframe", "avatar_frame"], RewardType.Custom, "AVATAR FRAME", OwnIcon("avatar_frame"), "EXCLUSIVE"),
        new(["specialitem", "special_item"], RewardType.Custom, "EXCLUSIVE ITEM", OwnIcon("special_item"), "{1}"),
    ];

    /// <summary>Null for a type that is not built in.</summary>
    public static RewardItemVis? Display(RewardItem reward)
    {
        // "Gold" is looked up as "gold" and finds the coins row. A missing type has an empty key,
        // which no row lists, so it ends in null like an unknown one.
        if (Array.Find(rows, row => reward.Is(row.Types)) is not { } found)
            return null;
        // Both values are handed to every format, and each uses what it needs: 1500 coins read
        // "+1,500" with the culture's separator, "EXCLUSIVE" ignores both, and "{1}" shows the
        // item id, or nothing if that is null.
        return new(found.Kind, found.Icon(reward), found.Label, string.Format(found.Amount, reward.amount, reward.itemId));
    }

    /// <summary>
    /// The item id names the chest. If the id finds none, or its icon does not load, the common
    /// chest icon is used.
    /// </summary>
    static Picture? IconOfChest(RewardItem reward) =>
        RewardHelper.LoadIcon(ChestManager.GetChest(reward.itemId)?.icon) ?? RewardHelper.ChestIcon;

    /// <summary>
    /// Runs while the table is built and returns the function that later gets the reward: the
    /// picture named by the item id comes first, the usual one only if that gives null.
    /// </summary>
    static Func<RewardItem, Picture?> OwnIcon(string usual) =>
        reward => RewardHelper.LoadIcon(reward.itemId) ?? RewardHelper.LoadIcon(usual);

    // In the amount's format, {0} is the amount and {1} the item id.
    sealed record Row(string[] Types, RewardType Kind, string Label, Func<RewardItem, Picture?> Icon, string Amount = "+{0:N0}");
}
