/*
 * Holds the spellings of the built-in reward types and the table that turns a reward into what the
 * player sees. Display finds the row for a reward, picks an icon and formats the amount;
 * RewardHelper.ConvertReward asks it first and turns to registered displays only when it answers
 * null. The spelling lists are shared with the grant handlers of KestraneRewardTypes and the sums
 * in RewardHelper, so an added spelling takes effect in each place that uses its list.
 */
using Kestrane.Game.Core.Powerups;
using Kestrane.Game.Core.Rewards.Chests;

namespace Kestrane.Game.Core.Rewards;

/// <summary>The built-in reward types: their spellings, and how each is shown.</summary>
static class RewardVocabulary
{
    /// <summary>
    /// These lists must stay above Powerups and rows: static fields are initialized from top to
    /// bottom, and a list declared further down would still be null when those tables copy the
    /// reference. RewardSummaries has its own spellings for coins and card packs, which a change
    /// here does not reach.
    /// </summary>
    public static readonly string[] Coins = ["coins", "gold"];
    public static readonly string[] Gems = ["gem", "gems"];
    public static readonly string[] Hints = ["hint", "hints"];
    public static readonly string[] Undos = ["undo", "undos"];
    /// <summary>
    /// "unlimited_lives" is left out because its amount is minutes; in this list it would be added
    /// to the lives that analytics report.
    /// </summary>
    public static readonly string[] Lives = ["life", "lives"];
    public static readonly string[] Stars = ["star", "stars"];
    public static readonly string[] Sparks = ["spark", "sparks"];
    public static readonly string[] Jokers = ["joker", "jokers"];
    /// <summary>
    /// The unlimited type is kept apart here and for the two lists below, since KestraneRewardTypes
    /// adds the amounts of these lists to a balance of single uses.
    /// </summary>
    public static readonly string[] HeadStart = ["headstart", "head_start"];
    public static readonly string[] SneakPeek = ["sneakpeak", "sneakpeek", "sneak_peak"];
    public static readonly string[] LuckyBreak = ["luckybreak", "lucky_break"];
    public static readonly string[] CardPacks = ["card_pack", "cardpack"];
    public static readonly string[] RandomBooster = ["random_booster", "randombooster"];
    /// <summary>
    /// Gathers the spellings of three rows below, which stay separate there because each has its
    /// own label and icon.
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
    /// An amount of 30 reads "30 mins", without the plus sign of the usual format.
    /// </summary>
    const string Minutes = "{0} mins";

    /// <summary>
    /// The first row that matches wins, so a spelling belongs in one row only. A row without an
    /// amount format shows "+" and the number; the chest's empty format shows no amount, and
    /// "EXCLUSIVE" has no placeholder and is shown as it stands.
    /// </summary>
    static readonly Row[] rows =
    [
        new(Coins, RewardType.Coins, "COINS", "coin_icon") { OwnIcon = reward => RewardHelper.CoinPile(reward.amount) },
        new(Hints, RewardType.Hints, "HINTS", "hint_icon"),
        new(Undos, RewardType.Undos, "UNDOS", "undo_icon"),
        new(Lives, RewardType.Lives, "LIVES", "heart_icon"),
        new(["unlimited_lives"], RewardType.Lives, "LIVES", "heart_icon", Minutes),
        new(Stars, RewardType.Stars, "STARS", "star_icon"),
        new(["magnet"], RewardType.Booster, "MAGNET", "icon_magnet"),
        new(["target"], RewardType.Booster, "TARGET", "booster_finalBullseye"),
        new(HeadStart, RewardType.Booster, "HEAD START", "booster_headStart"),
        new(["unlimited_headstart"], RewardType.Booster, "HEAD START", "booster_headStart", Minutes),
        new(SneakPeek, RewardType.Booster, "SNEAK PEEK", "booster_SneakPeek"),
        new(["unlimited_sneakpeak"], RewardType.Booster, "SNEAK PEEK", "booster_SneakPeek", Minutes),
        new(LuckyBreak, RewardType.Booster, "LUCKY BREAK", "booster_lucky"),
        new(["unlimited_luckybreak"], RewardType.Booster, "LUCKY BREAK", "booster_lucky", Minutes),
        new(Jokers, RewardType.Booster, "JOKER", "joker_icon"),
        new(["wild", "wildcard", "wild_card", "free_wild"], RewardType.Booster, "WILD", "booster_wild"),
        new(["stock", "stock+", "stock_plus", "free_stock", "extra_cards"], RewardType.Booster, "STOCK +", "booster_extra"),
        new(["entry", "freeentry", "free_entry"], RewardType.Custom, "FREE ENTRY", "cards_icon"),
        new(Gems, RewardType.Custom, "GEMS", "gem_icon"),
        new(Sparks, RewardType.Custom, "SPARKS", "spark_icon"),
        new(["puzzle_piece", "puzzlepiece", "jigsaw_piece"], RewardType.Custom, "PUZZLE PIECE", "puzzle_icon"),
        new(["picks", "pickaxe", "pickaxes"], RewardType.Custom, "HAMMERS", "picks_icon"),
        new(RandomBooster, RewardType.Custom, "RANDOM BOOSTER", "joker_icon"),
        new(CardPacks, RewardType.CardPack, "CARD PACK", "basic_pack")
        {
            OwnIcon = reward => RewardHelper.GetPackTypeSprite(reward.itemId),
        },
        new(["chest"], RewardType.Custom, "CHEST", "chest_icon", "")
        {
            OwnIcon = reward => RewardHelper.LoadIcon(ChestManager.GetChest(reward.itemId)?.icon),
        },
        new(["cardback", "card_back"], RewardType.Custom, "CARD BACK", "card_back", "EXCLUSIVE") { OwnIcon = ItemIcon },
        new(["avatarframe", "avatar_frame"], RewardType.Custom, "AVATAR FRAME", "avatar_frame", "EXCLUSIVE")
        {
            OwnIcon = ItemIcon,
        },
        new(["specialitem", "special_item"], RewardType.Custom, "EXCLUSIVE ITEM", "special_item", "{1}") { OwnIcon = ItemIcon },
    ];

    /// <summary>Null for a type that is not built in.</summary>
    public static RewardItemVis? Display(RewardItem reward)
    {
        // Null lets ConvertReward go on to the registered displays and then to its general
        // fallback.
        if (Array.Find(rows, row => reward.Is(row.Types)) is not { } found)
            return null;
        // The row's own rule goes first, and its fixed icon fills in when that finds nothing. 400
        // coins reach three of CoinPile's steps and ask for "coins_3"; a chest without a
        // definition ends up with "chest_icon".
        var icon = found.OwnIcon?.Invoke(reward) ?? RewardHelper.LoadIcon(found.Icon);
        // Both values are passed whatever the format uses. 1500 coins give "+1,500" where the
        // culture groups by commas, while "{1}" shows the item id, or nothing if that is null.
        return new(found.Kind, icon, found.Label, string.Format(found.Amount, reward.amount, reward.itemId));
    }

    /// <summary>
    /// The item id doubles as the picture's name; an empty one gives null, and so the general icon
    /// of the row.
    /// </summary>
    static Picture? ItemIcon(RewardItem reward) => RewardHelper.LoadIcon(reward.itemId);

    // In the amount's format, {0} is the amount and {1} the item id.
    sealed record Row(string[] Types, RewardType Kind, string Label, string Icon, string Amount = "+{0:N0}")
    {
        /// <summary>
        /// Set for rows whose picture depends on the amount or the item. It may return null.
        /// </summary>
        public Func<RewardItem, Picture?>? OwnIcon { get; init; }
    }
}
