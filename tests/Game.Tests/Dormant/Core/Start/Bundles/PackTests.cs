/*
 * Checks which bundles count as mandatory, by stored progress in one test and by date in the
 * other. The first runs a staged startup and reads the download log, the second feeds in a season
 * schedule and moves the clock.
 */
using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Dormant.Core.Start.Bundles.Packs;
using static Kestrane.Game.Tests.Core.Start.Bundles.PackTests;

namespace Kestrane.Game.Tests.Dormant.Core.Start.Bundles;

public class PackTests
{
    [Fact]
    public void A_player_from_before_the_packs_gets_those_of_their_level()
    {
        using var stage = StartStage.Open().UntilStage(LoadingStage.EndOfStartup);
        QVPrefs.SetInt("PQ_HighestLevel", 250);
        MandatoryPacks.RegisterMandatoryBundles(AssetManager.Instance);
        // The downloads run over several frames, so the log is complete only once deferral has
        // ended.
        stage.Until(() => !MandatoryPacks.ShouldDeferNonOnDemandBundleDownloads());
        Assert.Equal(
            ["level_pack_2", "word_card_pack_2"], stage.LogOf("[OnDemandPackManager] Migration-required bundle downloaded: "));
        Assert.False(MandatoryPacks.IsMigrationNeededFromPrefs());
    }

    [Theory]
    [InlineData("2026-03-02", "spring winter")]
    [InlineData("2027-01-10", "winter")]
    public void The_pass_needs_its_running_or_next_season_and_the_one_before(string today, string bundles)
    {
        // Winter runs from 1 January to 1 February 2026 and spring from 1 April to 1 June.
        var seasons = new[] { ("winter", 1, 2), ("spring", 4, 6) }.Select(season => new
        {
            assetBundleName = season.Item1,
            startTicks = $"{new DateTime(2026, season.Item2, 1).Ticks}",
            endTicks = $"{new DateTime(2026, season.Item3, 1).Ticks}",
        });
        using var stage = Started($"\"BattlePassSchedule\": {Json.Write(new { seasons })}");
        // On 2 March no season runs, so the coming spring is listed first and the ended winter
        // second.
        stage.Clock.SetDate(DateTimeOffset.Parse(today + "T00:00Z"));
        Assert.Equal(bundles.Split(' '), SeasonPacks.GetMandatoryBattlePassBundles());
    }
}
