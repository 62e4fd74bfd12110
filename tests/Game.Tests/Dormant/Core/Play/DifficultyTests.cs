/*
 * Covers the rating system: how results move the rating, which phase or bucket comes next, how a
 * game is picked from a pool, how settings and seeds are read, and how ranks, relief and warnings
 * follow. Much of the state is static (EloConfig, the player's rating, the phase manager), so
 * nearly every test starts a stage of its own before touching it, and sets ratings and
 * configuration before the call that reads them.
 */
using System.Text.Json.Nodes;
using Kestrane.Game.Core.Play.Difficulty;
using Kestrane.Game.Dormant.Core.Play.Difficulty;
using Kestrane.Game.Dormant.Core.Play.Difficulty.Onboarding;
using Kestrane.Game.Dormant.Core.Play.Difficulty.Ranks;
using Elo = Kestrane.Game.Dormant.Core.Play.Difficulty.BaseDynamicDifficultyController;

namespace Kestrane.Game.Tests.Dormant.Core.Play;

public class DifficultyTests
{
    /// <summary>
    /// The player starts at 3000 with a K of 16. An even game expects 0.5, so a win gives 16 × 0.5
    /// = 8. Against 3400 the expected score is 1 / (1 + 10^(400/400)) = 0.0909, so a win gives 16 ×
    /// 0.9091 = 14.55. Against 0 a win gives practically nothing.
    /// </summary>
    [Theory]
    [InlineData(3000, true, 3008)]
    [InlineData(3000, false, 2992)]
    [InlineData(3400, true, 3014.55)]
    [InlineData(0, true, 3000)]
    public void A_result_moves_the_rating_by_how_unlikely_it_was(float game, bool won, float after)
    {
        using var stage = SaveStage.Start();
        EloConfig.SetKFactor(16);
        // The update measures the result against this rating, so it has to be set first.
        Elo.LastPlayedGameElo = game;
        Elo.UpdatePlayerElo(won, scale: 1);
        Assert.Equal(after, Elo.PlayerElo, tolerance: 0.01);
    }

    /// <summary>
    /// The letters are the initials of the phase categories. Counted by games there are 6, 3 and 2
    /// of them; with a win each time, 2, 2 and 1.
    /// </summary>
    [Theory]
    [InlineData(false, "WWWWWWEEECC")]
    [InlineData(true, "WWEEC")]
    public void A_new_player_goes_through_the_phases_by_games_or_by_wins(bool wins, string phases)
    {
        using var stage = SaveStage.Start();
        var seen = "";
        // The first call has no game behind it and so reports no win. A null phase ends the loop
        // and means that onboarding is done.
        while (OnboardingPhaseManager.ProgressOnboardingPhase(wins && seen.Length > 0, false) is { } phase)
            seen += phase.category[0];
        Assert.Equal((phases, true), (seen, OnboardingPhaseManager.OnboardingDone));
    }

    /// <summary>
    /// A win at a rate of 0.8 forces VERYHARD. A loss at 0.3 forces VERYEASY, or BALANCED if
    /// VERYEASY was the last one. A loss at 0.5 forces nothing but keeps VERYHARD out.
    /// </summary>
    [Theory]
    [InlineData(GamePhase.EASY, true, 0.8f, GamePhase.VERYHARD)]
    [InlineData(GamePhase.EASY, false, 0.3f, GamePhase.VERYEASY)]
    [InlineData(GamePhase.VERYEASY, false, 0.3f, GamePhase.BALANCED)]
    [InlineData(GamePhase.EASY, false, 0.5f, GamePhase.CHALLENGING, GamePhase.BALANCED, GamePhase.EASY, GamePhase.VERYEASY)]
    public void Recent_results_force_or_rule_out_buckets(GamePhase last, bool won, float winRate, params GamePhase[] possible)
    {
        using var stage = SaveStage.Start();
        // The draw is random, so 300 of them make it all but certain that each possible bucket
        // turns up. They are sorted by enum value, and the expected ones are listed in that order.
        var drawn = Enumerable.Range(0, 300).Select(_ => OnboardingPhaseManager.GetNextMainGameDeck(last, won, winRate)!.Phase);
        Assert.Equal(possible, drawn.Distinct().Order());
    }

    /// <summary>
    /// From the starting rating of 3000 the decks are 100, 300 and 2000 away. With a step of 50 the
    /// range grows until one game fits; with 0 or -5 it cannot grow, and the search must end
    /// without a game.
    /// </summary>
    [Theory]
    [InlineData(50, "near", "far")]
    [InlineData(0)]
    [InlineData(-5)]
    public void Widening_ends_whatever_the_pool_and_the_step_and_recent_games_are_avoided(int step, params string[] decks)
    {
        using var stage = SaveStage.Start();
        var controller = new Node().Add<TrialDifficultyController>();
        OnboardingPhaseManager.LoadConfig();
        (EloConfig.Config.matchmaking.expandRangeStep, EloConfig.Config.matchmaking.minPoolSize) = (step, 1);
        // "near" is in the pool twice, so avoiding recent games has to go by the deck: its second
        // copy must not be picked either.
        EloGame<string>[] pool = [new("near", 2900), new("near", 2900), new("far", 3300), new("beyond", 5000)];
        // The picks are drawn only when the assertion sorts them. A search without a result gives
        // null, which OfType drops.
        var picks = Enumerable.Range(0, 2).Select(_ => controller.GetEloGame(pool)?.Deck).OfType<string>();
        Assert.Equal(decks.Order(), picks.Order());
    }

    [Fact]
    public void Settings_are_read_in_their_older_spellings_and_survive_an_export()
    {
        using var stage = Stage.Start().Expect("[EloConfig] Failed to parse config", "[SeedEloDatabase] Failed to parse JSON");
        Assert.True(EloConfig.ValidateConfig(EloConfig.Config, out _));
        // A K factor set by hand outlasts loading: the 40 in the text below must not replace the
        // 16.
        EloConfig.SetKFactor(16);
        // The text mixes spellings and types. A matchmaking that is no object is passed over,
        // "3.2" becomes 3, the number 5 becomes the seed "5", and 1 counts as true. The list under
        // seeds goes before seedsClassic, so "b" is lost, while seedsDaily is used as daily has no
        // other list.
        EloConfig.LoadFromJson("""
            { "eloSettings": { "kFactor": 40 }, "matchmaking": 7, "minMovesToLose": "3.2", "main": [{ "category": "EASY" }],
              "warmup": { "seeds": { "classic": ["a", 5] }, "seedsClassic": ["b"], "seedsDaily": [7] },
              "stockModeElo": { "enableEloClassic": 1, "daily": false } }
            """);
        // Everything checked below has also been through an export and a second reading.
        EloConfig.LoadFromJson(EloConfig.ExportToJson());
        Assert.Equal((16, 3, GamePhase.EASY),
            (EloConfig.KFactor, EloConfig.Config.lossCondition.minMovesToLose, EloConfig.Config.main[0].Phase));
        Assert.Equal(["a", "5", "7"], EloConfig.GetWarmupModes().SelectMany(mode => EloConfig.GetWarmupSeeds(mode)!));
        Assert.Equal((true, false), (EloConfig.IsEloEnabledForMode("classic"), EloConfig.IsEloEnabledForMode("daily")));

        // The export writes these names in this order, whatever spelling was read.
        var members = JsonNode.Parse(EloConfig.ExportToJson())!["main"]![0]!.AsObject().Select(member => member.Key);
        Assert.Equal(
            "category predictedWinRateMin predictedWinRateMax chancePercentage allowConsecutive allowAfterLoss fallback",
            string.Join(' ', members));

        // One text is cut short, the other repeats a member. Neither may leave the earlier
        // settings in place: main is back to 5 entries, where the text above gave one.
        foreach (var broken in (string[])["{ broken", """{ "version": 3, "version": 4 }"""])
        {
            EloConfig.LoadFromJson(broken);
            SeedEloDatabase.Instance.LoadFromJson(broken);
            Assert.Equal((5, false), (EloConfig.Config.main.Count, SeedEloDatabase.Instance.IsLoaded));
        }
    }

    [Fact]
    public void Seeds_are_looked_up_and_exported_rounded()
    {
        using var stage = Stage.Start();
        var seeds = SeedEloDatabase.Instance;
        seeds.LoadFromJson(
            """[{"seed":7,"elo":1235.5,"winRate":0.9},{"seed":7,"elo":1234.5,"wr":0.12345,"winRate":0.9}]""", "classic");
        // Both entries of seed 7 stay in the pool, the lookup gives the rating of the second, and
        // a mode without seeds gives -1.
        Assert.Equal(
            (2, 1234.5f, -1), (seeds.GetPoolCount("classic"), seeds.GetSeedElo("classic", 7), seeds.GetSeedElo("daily", 7)));
        seeds.LoadFromJson(seeds.ExportToJson());
        // Halves are rounded to the even number: 1234.5 to 1234 and 1235.5 to 1236. Win rates keep
        // three decimals, "wr" goes before "winRate", and the lower rating comes first.
        Assert.Equal([(1234, 0.123f), (1236, 0.9f)], seeds.GetPool("classic")!.Select(entry => (entry.elo, entry.winRate)));
    }

    [Theory]
    [InlineData(1210, "GOLD III", 3)]
    [InlineData(1050, "GOLD I", 2)]
    [InlineData(1300, "GOLD II", 2)]
    [InlineData(1400, "GOLD III", 3)]
    public void The_division_follows_the_rating(float rating, string division, int moves)
    {
        using var stage = SaveStage.Start();
        // The ranks and the starting rating of 1150 must be there before the controller is added,
        // so that the later change is a move it sees. Even 1400, above the only bracket, stays in
        // that bracket.
        EloRankings.Instance = new([new("Gold", 1000, 1301, 3)]);
        Elo.PlayerElo = 1150;
        var brackets = new Node().Add<EloBracketController>();
        Elo.PlayerElo = rating;
        Assert.Equal((division, moves), (brackets.CurrentBracket!.name, brackets.UnprocessedEloChanges.Count));
    }

    /// <summary>
    /// The answers belong to four restarts in a row. With a threshold of 3 the third is the first
    /// to say yes, and the fourth still does; with the experiment at 0 none does.
    /// </summary>
    [Theory]
    [InlineData(1, false, false, true, true)]
    [InlineData(0, false, false, false, false)]
    public void The_third_restart_brings_relief_until_a_win(int experiment, params bool[] answers)
    {
        using var stage = WordStage.Start(configuration: $$"""
            "DifficultyReliefThreshold": 3, "EnableDifficultyRelief": {{experiment}},
            "experimentMapping": [{ "experiment": "C", "stringname": "EnableDifficultyRelief" }]
            """);
        var relief = DifficultyReliefManager.Instance;
        // The threshold and the switch have to be taken over from the configuration before the
        // game begins.
        relief.OnSetConfigVariables();
        relief.OnNewGame("12");
        // ToList makes each restart happen here, exactly once.
        Assert.Equal(answers, answers.Select(_ => relief.OnGameRestarted()).ToList());
        Assert.Equal(answers[^1], relief.LoadReliefState("12"));
        // A win clears the count, the active relief and the state stored for the level.
        relief.OnGameWin();
        Assert.Equal(
            (0, false, false), (relief.GetRetryCount(), relief.IsReliefActiveForCurrentLevel(), relief.LoadReliefState("12")));
    }

    [Fact]
    public void The_warning_names_what_giving_up_then_costs()
    {
        using var stage = WordStage.Start(level: 12);
        TrialDifficultyController.GiveUpRatedGame();
        // The forecast is taken before the tap, while the rating is still untouched.
        var (before, loss) = (Elo.PlayerElo, EloBracketController.Instance.PredictEloLoss());
        stage.UntilSeen($"{loss} Rating Points").Seconds(0.5).Tap("CONTINUE");
        // The warning names a whole number, so one point of difference is allowed, but at least
        // one point must be lost.
        Assert.InRange(before - Elo.PlayerElo, Math.Max(1, loss - 1), loss + 1);
    }

    [Fact]
    public void A_deck_is_packed_into_bytes()
    {
        // Each number becomes one byte, written as Base64: 12, 0 and 255 give "DAD/". 256 does not
        // fit into a byte and is refused.
        Assert.Equal(("DAD/", "1:2:3"), (ELOUtils.CompressDeck("12:0:255"), ELOUtils.DecompressDeck("AQID")));
        Assert.Throws<FormatException>(() => ELOUtils.CompressDeck("1:256"));
    }
}
