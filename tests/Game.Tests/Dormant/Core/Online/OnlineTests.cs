/*
 * Tests the recording and playback of matches through cassettes: the text form of a recording, its
 * metadata as JSON, the test for a fair win percentage, and the random draws of boss waves. The
 * texts of the tracking prompt are checked here as well.
 */
using Kestrane.Game.Dormant.Core.Commerce.Ads;
using Kestrane.Game.Dormant.Core.Online.Accounts.Tracking;
using Kestrane.Game.Dormant.Core.Online.Cassettes;
using SkiaSharp;

namespace Kestrane.Game.Tests.Dormant.Core.Online;

public class OnlineTests
{
    [Fact]
    public void A_recording_is_played_back_by_priority()
    {
        using var stage = Stage.Start();
        var cassette = new Cassette { records = [new(1, 0.5f, "low-priority:a,b"), new(1, 0.5f, "walk"), new(2, 0.5f, "later")] };
        var player = new CassettePlayer();
        // The records go out as text and are read back, so comparing them checks both directions.
        player.SetRecording(cassette.GenerateRecordingContent());
        // A null first argument plays nothing: the log below holds only the entries of the call
        // with 1.
        player.PlayActionsAtTime(null, 0.5f);
        Assert.Equal(cassette.records, player.records);
        player.PlayActionsAtTime(1, 0.5f);
        // "walk" goes first although it is recorded second, the record numbered 2 stays out, and
        // the name of an action ends at the colon.
        Assert.Equal(["walk", "low-priority"], stage.LogOf("Unimplemented action: "));
    }

    [Fact]
    public void A_cassettes_metadata_keeps_its_numbered_members_in_the_database()
    {
        var metadata = Json.Read<CassetteMetadata>("""{ "cardId1": 7, "boss5": "Golem", "boss6": "Wyrm" }""")!;
        // Setting fewer values than there are places keeps the rest: the 7 read for cardId1 stays.
        // The six boss names replace places 0 to 5, Golem included, and leave Wyrm at 6.
        metadata.SetCardIds(3);
        metadata.SetBossNames("Imp", "Orc", "Elf", "Fay", "Hag", "Yeti");
        Assert.Equal([3, 7, 0, 0, 0], metadata.CardIds);
        Assert.Equal(["Imp", "Orc", "Elf", "Fay", "Hag", "Yeti", "Wyrm"], metadata.Bosses);

        // The lists are written as single numbered members, with 0 for an unset card and -1 for an
        // unset perk.
        var written = Json.Write(metadata, skipNulls: true);
        Assert.StartsWith("""{"arena":0,"cardId0":3,"cardId1":7,"cardId2":0,""", written);
        Assert.EndsWith("""
            "total_time_played":0,"cardPerk0":-1,"cardPerk1":-1,"cardPerk2":-1,"cardPerk3":-1,"cardPerk4":-1}
            """, written);
    }

    /// <summary>
    /// The target is 50. A result of 100 is 50 away, allowed after 2 matches but not after 3; 62 is
    /// 12 away, allowed after 9 but not after 10.
    /// </summary>
    [Theory]
    [InlineData(100, 3, false)]
    [InlineData(100, 2, true)]
    [InlineData(62, 9, true)]
    [InlineData(62, 10, false)]
    public void More_matches_allow_less_distance_from_the_target(int actual, int matches, bool isAcceptable) =>
        Assert.Equal(isAcceptable, CassetteMetadata.IsWithinAcceptablePlayerWinPercentage(50, actual, matches));

    [Fact]
    public void The_tracking_prompt_keeps_own_texts_and_accents_the_built_in_ones()
    {
        using var stage = Stage.Start();
        // The given body stays as it is. The missing title is filled in and coloured, and its
        // closing tag repeats the colour.
        var texts = new TrackingPromptTexts(Body: "Ours").Completed(TrackingPromptStyle.Question, SKColors.Red);
        Assert.Equal(new("<color=#FF0000>Your Data</color=#FF0000>", "Ours"), texts);
    }

    [Fact]
    public void The_opponents_boss_waves_draw_from_the_seed_of_the_recording()
    {
        using var stage = Stage.Start();
        var player = new CassettePlayer();
        player.SetMetadata(new() { recording_time = 77 });
        (player.ShutdownReason, player.ShutdownReason) = (ShutdownCode.WolfEffect, ShutdownCode.GenericError);
        // The assignments run from left to right, so the first reason holds and GenericError does
        // not replace it.
        Assert.Equal(ShutdownCode.WolfEffect, player.ShutdownReason);

        player.Use = true;
        // A draw for the player must not advance the opponent's generator, whose first number has
        // to be that of a generator seeded with the recording time, 77.
        CassetteController.Instance.GetRandom(isPlayer: true, isBossWave: true).Unit();

        Assert.Equal(ShutdownCode.NoShutdown, player.ShutdownReason);
        Assert.Equal(new Rng(77).Unit(), CassetteController.Instance.GetRandom(isPlayer: false, isBossWave: true).Unit());
    }
}
