/*
 * Checks the rules of the card album mostly without playing: drop rates, pack contents, fallback
 * sizes, sprite names, the countdown and the season calendar. Roller builds a pack roller over a
 * few invented cards with a fixed seed, so its draws repeat from run to run. The last tests use a
 * started stage instead, to simulate whole seasons with the real config and to check the content
 * of every season's bundle.
 */
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Host;

namespace Kestrane.Game.Tests.Features.Events.Cards;

public class CardRuleTests
{
    /// <summary>
    /// Each boundary belongs to the band above it: 49.9 is still common and 50 already uncommon. A
    /// draw of 100 must find legendary and not run past the last band.
    /// </summary>
    [Theory]
    [InlineData(0, StampRarity.Common)]
    [InlineData(49.9f, StampRarity.Common)]
    [InlineData(50, StampRarity.Uncommon)]
    [InlineData(95, StampRarity.Epic)]
    [InlineData(100, StampRarity.Legendary)]
    public void A_draw_on_a_boundary_goes_to_the_rarer_side(float draw, StampRarity rarity) =>
        Assert.Equal(rarity, new RarityDropRates().RarityAt(draw));

    /// <summary>
    /// The chances of the test pack are 0 and 100 percent, so one pack without a new card makes the
    /// next sure. A count of 7 lies beyond the list and has to use its last entry.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(7, true)]
    public void The_ladder_ends_in_one_sure_missing_card_and_rather_a_golden_one(int packsWithoutNew, bool isSure)
    {
        var roller = Roller(cardCount: 4, new SetDefinition
        {
            cards = [new() { cardId = "held" }, new() { cardId = "rare", rarity = StampRarity.Rare },
                new() { cardId = "gold", rarity = StampRarity.Legendary }],
        });

        // There is no uncommon card, so every other slot falls back to the common one.
        Assert.Equal([isSure ? "gold" : "held", "held", "held", "held"],
            roller.GeneratePackContents(CardPackType.Premier, packsWithoutNew).Select(card => card.cardId));
    }

    [Fact]
    public void The_card_that_a_set_lacks_last_mostly_comes_before_others()
    {
        // Only "last" is missing from the first set, while the second lacks all nine, so ten cards
        // are missing in all.
        var roller = Roller(cardCount: 1, new SetDefinition { cards = [new() { cardId = "held" }, new() { cardId = "last" }] },
            new SetDefinition { cards = [.. Enumerable.Range(0, 9).Select(id => new StampDefinition { cardId = $"{id}" })] });

        var lasts = Enumerable.Range(0, 1000)
            .Count(_ => roller.GeneratePackContents(CardPackType.Premier, 1).Single().cardId == "last");

        // The expected share is 0.8 + 0.2 * 0.1 = 0.82, or 820 of 1000 draws, and the range leaves
        // 40 on either side.
        Assert.InRange(lasts, 780, 860); // Four in five, and one in ten of the others.
    }

    /// <summary>
    /// The config and the definitions manager each have their own fallback sizes, which differ: a
    /// deluxe pack has 7 cards in one and 4 in the other.
    /// </summary>
    [Theory]
    [InlineData(CardPackType.Basic, 3, 2, 0.5f)]
    [InlineData(CardPackType.Deluxe, 7, 4, 0.15f)]
    [InlineData(CardPackType.Premier, 6, 6, 0.5f)]
    [InlineData(CardPackType.Golden, 5, 6, 0)]
    public void Packs_without_a_definition_fall_back(CardPackType type, int size, int reportedSize, float commonChance)
    {
        using var stage = SaveStage.Start();
        var config = StampCollectionConfig.CreateDefault();
        PackDefinitionsManager.InitializeStandalone();

        Assert.Single(stage.LogOf("[PackDefinitionsManager] Standalone initialization failed"));
        // The name is passed with spaces around it and "Pack" behind it, and must still be
        // recognized.
        Assert.Equal((size, reportedSize), (config.GetPackSize(type), PackDefinitionsManager.GetPackSize($" {type}Pack ")));
        Assert.Equal(commonChance, config.GetDropRatesForPackType(type).GetProbability(StampRarity.Common));
    }

    /// <summary>
    /// The last part must be a number, or there is no sprite. A category sheet takes its number
    /// from the name and is sheet 1 without one; "category_icon" needs both sheet and place.
    /// </summary>
    [Theory]
    [InlineData("wildlife/3", "wildlife", 3)]
    [InlineData("category_icon/2/0", "categories_2", 0)]
    [InlineData("categories/3", "categories_1", 3)]
    [InlineData("categories_1/3", "categories_1", 3)]
    [InlineData("category_icon/1", null, null)]
    [InlineData("wildlife/Red_Fox", null, null)]
    [InlineData("wildlife", null, null)]
    public void A_sprite_name_tells_sheet_and_place(string name, string? sheet, int? index) =>
        Assert.Equal((sheet, index), (SpriteRequest.Parse(name)?.Sheet, SpriteRequest.Parse(name)?.Index));

    /// <summary>
    /// The two largest units are shown, but below an hour the hours stay, as 00h, and both numbers
    /// get two digits.
    /// </summary>
    [Theory]
    [InlineData(26 * 3600, "1d 2h")]
    [InlineData(90 * 60, "1h 30m")]
    [InlineData(5 * 60, "00h 05m")]
    public void The_entry_counts_down(int seconds, string text) =>
        Assert.Equal(text, StampAlbumPackIndicatorBridge.Format(TimeSpan.FromSeconds(seconds)));

    [Fact]
    public void Every_day_of_plain_and_leap_years_has_a_season()
    {
        var seasons = StampSeasonSchedule.CreateDefault().Seasons!;
        // 2027 is a plain year and 2028 a leap year, so 29 February and both turns of the year
        // around it are covered.
        for (var day = new DateTime(2027, 1, 1); day.Year < 2029; day = day.AddDays(1))
            Assert.True(seasons.Exists(season => season.TryGetActiveCycle(day, out _, out _, out _)), $"{day}");
        Assert.Distinct(seasons.Select(season => season.SeasonNumber));
    }

    /// <summary>
    /// Ten levels a day bring about 10 basic, 4 premium and 3 deluxe packs a fortnight from the pass and the events.
    /// </summary>
    [Fact]
    public void A_steady_player_completes_most_sets_in_a_season_and_the_album_with_luck()
    {
        using var stage = CardStage.Start();
        // The seeds 0 to 199 make the same 200 players in every run. Sorting is needed because the
        // median is read from the middle of the list.
        var sets = Enumerable.Range(0, 200).Select(seed => SetsAfterSeason(new((ulong)seed))).Order().ToList();

        Assert.InRange(sets[sets.Count / 2], 10, 14);
        Assert.InRange(sets.Count(completed => completed == 15), 10, 70);

        static int SetsAfterSeason(Rng rng)
        {
            var (config, album, held) = (StampCollectionManager.Config!, StampCollectionManager.AlbumDefinition!,
                new HashSet<string>());
            // The roller asks the live set through held.Contains, so each card added by Open
            // counts as held in later packs.
            var (roller, stars) = (new PackRoller(config, album, held.Contains, rng), 0);
            // One fortnight is 17 packs, 10 basic, 4 premium and 3 deluxe, and the season has five
            // of them.
            for (var pack = 0; pack < 5 * 17; pack++)
                Open((pack % 17) switch { < 10 => CardPackType.Basic, < 14 => CardPackType.Premium, _ => CardPackType.Deluxe });
            var chest = config.GetChest(DuplicatesStoreChestTier.Silver)!;
            // Open can add stars from duplicates while they are being spent, so a chest may help
            // to pay for the next.
            for (; stars >= chest.sparksCost; stars -= chest.sparksCost)
                Open(chest.includedPackType);
            return album.sets.Count(set => set.cards.All(card => held.Contains(card.cardId)));

            // Add returns false for a card already held, so just the duplicates pass the filter
            // and pay stars, including a second copy within one pack. The 0 keeps the count of
            // packs without a new card from building up.
            void Open(CardPackType type) =>
                stars += roller.GeneratePackContents(type, 0).Where(card => !held.Add(card.cardId))
                    .Sum(card => config.GetSparksForRarity(card.rarity));
        }
    }

    [Fact]
    public void Every_season_has_a_whole_album_with_all_its_pictures()
    {
        using var stage = CardStage.Start();
        foreach (var season in StampSeasonSchedule.CreateDefault().Seasons!)
        {
            AssetManager.Instance.TryLoadOnDemandBundle(KestraneStampCallbacks.GetBundleName(season.SeasonId));
            var (callbacks, album) = (new KestraneStampCallbacks(season), new AlbumDefinition());
            // The bundle must be there before the album is read, because the lines below use the
            // album at once and do not wait for the callback.
            stage.Until(() => AssetManager.Instance.HasLoadedBundle(KestraneStampCallbacks.GetBundleName(season.SeasonId)));
            callbacks.LoadAlbumDefinition(season.SeasonId, loaded => album = loaded!);
            var sheets = album.Cards.Select(album.SpriteOf).Concat(album.sets.Select(album.CoverSpriteOf))
                .Select(SpriteRequest.Parse);
            var bundle = AssetManager.Instance.GetAssetBundle($"stamp_pack_{season.SeasonId}_ondemand")!;

            Assert.Equal((season.SeasonName, 135), (album.displayName, album.Cards.DistinctBy(card => card.cardId).Count()));
            // A sprite's place must exist on its sheet: with nine pictures, 0 to 8.
            Assert.All(sheets, sprite => Assert.InRange(sprite!.Index, 0, bundle.Pictures(sprite.Sheet)!.Count - 1));
            Assert.All(album.sets, set => Assert.Contains(set.setId, StampCollectionManager.SetIdShortCodes));

            var (set, names) = (album.sets[0], new Dictionary<string, string>());
            // The pictures may arrive in any order, so they are filed by their own name. Two cards
            // with the same picture would leave the count short and the wait below unfinished.
            foreach (var card in set.cards)
                callbacks.LoadSprite(album.SpriteOf(card), picture => names[picture!.Name] = card.cardId);
            stage.Until(() => names.Count == set.cards.Count);
            // Card number n of a set must get picture number n, so changing the order of cards in
            // a definition would swap their pictures.
            Assert.All(set.cards.Index(), card => Assert.Equal(card.Item.cardId, names[$"{set.setId}_{card.Index}"]));
        }
        var config = StampCollectionManager.Config!;
        Assert.All(config.setRewards.Append(config.grandPrize!).SelectMany(prize => prize.GetRewards()), reward =>
            Assert.True(RewardHelper.CanGrant(reward)));
    }

    /// <summary>After a premier pack without a new card, the next is sure to bring one. The player has the card "held".</summary>
    static PackRoller Roller(int cardCount, params SetDefinition[] sets)
    {
        // The rates aim each draw at uncommon, so a set without such a card shows the fallback,
        // and the two chances make the ladder either off or sure.
        var pack = new PackDefinition
        {
            id = "premier_pack",
            cardCount = cardCount,
            dropRates = new(0, 100, 0, 0, 0),
            missingCardChance = [0, 100],
            specialMissingCardLogic = true,
        };
        // Drawing a card does not make it held, since the check knows just "held", so repeated
        // calls meet the same album.
        return new(new() { packDefinitions = new() { packs = [pack] } }, new() { sets = [.. sets] }, id => id == "held", new(1));
    }
}
