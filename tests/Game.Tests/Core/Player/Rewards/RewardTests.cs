/*
 * Pays out rewards by their type names and checks balances, stored packs and log lines, partly
 * after a restart to show that they were saved. Chests and packs go through the same RewardHelper
 * calls as coins. One test reads the game's own content bundles, collects the rewards named in
 * their JSON with RewardsOfBundle and RewardsIn, and demands that RewardHelper can pay and picture
 * them. Install replaces the chests with a single one for the test of a chest within itself.
 */
using System.Text.Json.Nodes;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Packs;

namespace Kestrane.Game.Tests.Core.Player.Rewards;

public class RewardTests
{
    [Fact]
    public void Rewards_add_to_what_a_new_player_starts_with_and_are_kept()
    {
        using var game = WordStage.Start(level: 3);
        var (coins, bulbs) = (CurrencyController.GetBalance(), BoosterPrefs.GetBoosterInventory(BoosterType.Spatula));

        // Type names are matched whatever their case, and some are aliases: "SPATULA" and
        // "lightbulb" both add to the Spatula stock, hence the 2 below. The unlimited amounts are
        // minutes, so 30 becomes 1800 seconds.
        RewardHelper.GrantRewards(
            [new("COINS", 100), new("hints", 2), new("SPATULA", 1), new("lightbulb", 1), new("unlimited_headstart", 30),
                new("unlimited_lives", 5)],
            "test");

        Assert.Equal(1800, HintUndoBalanceManager.Instance.GetUnlimitedSecondsRemaining(PowerupType.HeadStart));
        Assert.True(LifeManager.Instance.UnlimitedLives);
        game.Restart().UntilSeen("Level 4");
        Assert.Equal(coins + 100, CurrencyController.GetBalance());
        // Two hints were granted, so a new player starts with three.
        Assert.Equal(5, HintUndoBalanceManager.Instance.HintBalance);
        Assert.Equal(bulbs + 2, BoosterPrefs.GetBoosterInventory(BoosterType.Spatula));
    }

    [Theory]
    [InlineData(" coins", 5, null, "[RewardHelper] Unknown reward type:  coins")]
    [InlineData("coins", -5, null, "[RewardHelper] Negative amount -5")]
    [InlineData("chest", 1, "CHEST_GOLD", "[ChestManager] Chest not found: CHEST_GOLD")]
    public void A_reward_that_cannot_be_paid_leaves_one_line_and_costs_nothing(string type, int amount, string? id, string line)
    {
        // Case is forgiven in a type but not in a chest's id, and a space before a type is not
        // trimmed.
        using var game = WordStage.Start(level: 3);
        var coins = CurrencyController.GetBalance();

        // The coin after the bad reward has to arrive, so one failure must not end the list.
        RewardHelper.GrantRewards([new(type, amount, id), new("coins", 1)], "test");

        Assert.Single(game.LogOf(line));
        Assert.Equal(coins + 1, CurrencyController.GetBalance());
        Assert.False(RewardHelper.CanGrant(new(type, amount, id)));
    }

    [Theory]
    [InlineData(" PremiumPack ", "battle_pass_free_tier_3", CardPackType.Premium, PackAcquisitionSource.BattlePass)]
    [InlineData("golden_pack", "AREA_COMPLETION", CardPackType.Golden, PackAcquisitionSource.AreaComplete)]
    [InlineData("deluxe", "hidden_puzzle_stage_2", CardPackType.Deluxe, PackAcquisitionSource.HiddenDoor)]
    [InlineData("3", "jigsaw_event", CardPackType.Basic, PackAcquisitionSource.EventReward)]
    public void Packs_won_before_the_collection_runs_wait_in_the_saves(
        string id, string source, CardPackType type, PackAcquisitionSource from)
    {
        // No collection runs on this stage, so the packs can only be found again through the
        // saves.
        using var game = SaveStage.Start();

        RewardHelper.GrantReward(new("card_pack", 3, id), source);
        game.Restart().Until(() => SaveFileManager.IsLoaded);

        // An amount of 3 makes three packs, and each needs an instance id of its own to survive
        // the DistinctBy.
        Assert.Equal(3, PackInventory.Packs.DistinctBy(pack => pack.packInstanceId).Count());
        Assert.All(PackInventory.Packs, pack => Assert.Equal((type, from, false), (pack.packType, pack.source, pack.isOpened)));
    }

    [Fact]
    public void A_random_booster_always_pays_something()
    {
        using var game = WordStage.Start(level: 3);
        var undos = HintUndoBalanceManager.Instance.UndoBalance;

        // Twelve separate rewards are drawn, not one of twelve. For this player each of them has
        // to end as one undo.
        RewardHelper.GrantRewards(Enumerable.Repeat(new RewardItem("random_booster", 1), 12), "test");

        Assert.Equal(undos + 12, HintUndoBalanceManager.Instance.UndoBalance);
    }

    [Fact]
    public void A_chest_that_contains_itself_is_paid_once()
    {
        using var game = WordStage.Start(level: 3);
        var coins = CurrencyController.GetBalance();
        // The pack is given no amount and still counts as one.
        Install("""
            { "rewardType": "chest", "itemId": "box" }, { "rewardType": "coins", "amount": 10 }, { "rewardType": "cardpack" }
            """);

        RewardHelper.GrantReward(new("chest", 3, "box"), "");

        // Three boxes are asked for, yet 10 coins arrive and not 30: a chest's contents are not
        // multiplied by its amount.
        Assert.Equal(coins + 10, CurrencyController.GetBalance());
        Assert.Single(PackInventory.Packs);
        Assert.Single(game.LogOf("[ChestManager] Chest 'box' contains itself"));
        Assert.False(ChestManager.CanGrant("box"));
    }

    [Fact]
    public void Every_reward_and_chest_that_the_content_names_can_be_paid_and_shown()
    {
        using var game = WordStage.Start(level: 3);
        var folder = GameInstance.Current.Options.ContentFolder;
        var named =
            Directory.GetFiles(folder, "*.bundle", SearchOption.AllDirectories).SelectMany(RewardsOfBundle).Distinct().ToList();

        // A known reward must be among those found, since the next check would also pass on an
        // empty list. RewardItem compares by value, which Distinct relies on too.
        Assert.Contains(new("cardpack", 1, "premier_pack"), named);
        Assert.DoesNotContain(named, reward => !RewardHelper.CanGrant(reward) || RewardHelper.ConvertReward(reward).Icon is null);
        Assert.All(ChestManager.Chests, chest => Assert.True(ChestManager.CanGrant(chest.id), chest.id));
    }

    [Fact]
    public void An_icon_is_one_of_the_boosters_own_or_else_one_of_the_storys()
    {
        using var game = WordStage.Start(level: 3);
        Assert.Equal("kitchen_badge", RewardHelper.LoadIcon("kitchen_badge")!.Name);

        // The same id now leads to the coin's sprite, which shows that the boosters' own icons are
        // looked through first.
        HintUndoBalanceManager.Instance.CustomBoosterIcons = [new("kitchen_badge", RewardHelper.CoinIcon!)];
        Assert.Equal("coin_icon", RewardHelper.LoadIcon("kitchen_badge")!.Name);
    }

    static List<RewardItem> RewardsOfBundle(string path)
    {
        using var bundle = Bundle.Open(path);
        // JsonNode.Parse does not take the game's serializer options, so their comment handling is
        // copied over; without it, content with comments would stop the scan.
        var lenient = new System.Text.Json.JsonDocumentOptions
        {
            CommentHandling = Json.Options.ReadCommentHandling,
            AllowTrailingCommas = true
        };
        // The query is lazy and reads from the bundle. The list returned below is filled before
        // the bundle is disposed.
        var texts = bundle.Paths(AssetKind.Text).Where(name => name.EndsWith(".json")).Select(name => bundle.Text(name)!);
        return [.. texts.Where(text => text.Contains("reward", StringComparison.OrdinalIgnoreCase))
            .SelectMany(text => RewardsIn(JsonNode.Parse(text, documentOptions: lenient)))];
    }

    /// <summary>
    /// Walks the tree depth first. Arrays and the members of objects are searched, and plain values
    /// or null give nothing.
    /// </summary>
    static IEnumerable<RewardItem> RewardsIn(JsonNode? node)
    {
        if (node is not JsonObject record)
            return node is System.Text.Json.Nodes.JsonArray list ? list.SelectMany(RewardsIn) : [];
        var below = record.SelectMany(member => RewardsIn(member.Value));
        // A record that names a chest counts as one chest, with chestId preferred over
        // rewardChest. Its own rewardType is then not read.
        if ((string?)(record["chestId"] ?? record["rewardChest"]) is { Length: > 0 } chest)
            return below.Append(new("chest", 1, chest));
        // A rewardType that is not text is passed over, and a missing amount becomes 0.
        return record["rewardType"] is JsonValue name && name.TryGetValue<string>(out var type)
            ? below.Append(new(type, (int?)record["amount"] ?? 0, (string?)record["itemId"]))
            : below;
    }

    /// <summary>
    /// Takes the rewards as JSON objects parted by commas, without the brackets around them. With
    /// $$ only doubled braces insert a value, so the single ones stay part of the JSON.
    /// </summary>
    internal static void Install(string rewards) =>
        ChestManager.Initialize(
            Json.Read<ChestDefinitionsContainer>($$"""{ "chests": [{ "id": "box", "rewards": [{{rewards}}] }] }"""));
}
