/*
 * Checks that the progress on the device and in the saves agree, and that what is derived from it
 * follows. Progress is written to either store directly, then a merge, a restart or a plain read
 * has to bring the two together. Coins need more than taking the larger number, since a spent coin
 * makes the right balance the smaller one. The later tests start from a reached level and look at
 * sets, rewards, the jigsaw and the statistics.
 */
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Play.Progress.Packs;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Tests.Core.Online.CloudSaves;

namespace Kestrane.Game.Tests.Core.Play.Progress;

public class ProgressTests
{
    /// <summary>
    /// Name of the save file that the shared progress is kept in. Within this class it hides
    /// System.IO.File.
    /// </summary>
    const string File = "kestrane_progress";

    /// <summary>
    /// The result tells whether the saves had to change: 9 against 3 writes them, 3 against 9
    /// changes only the device. The default 7 counts only when both sides are empty; a lone 3 stays
    /// 3 although 7 is larger.
    /// </summary>
    [Theory]
    [InlineData(9, 3, 9, true)]
    [InlineData(3, 3, 3, false)]
    [InlineData(3, 9, 9, false)]
    [InlineData(null, 3, 3, false)]
    [InlineData(3, null, 3, true)]
    [InlineData(null, null, 7, true)]
    public void A_merge_leaves_the_larger_number_in_both_stores(int? local, int? saved, int resolved, bool changesSaves)
    {
        using var stage = WordStage.Start();
        // A null leaves the key unset, which is not the same as storing 0.
        if (local is { } here)
            CPlayerPrefs.SetInt("number", here);
        if (saved is { } there)
            SaveFileManager.Set("number", there, File);
        Assert.Equal(changesSaves, KestraneProgressSave.MergeIntMax("number", 7, "number"));
        Assert.Equal((resolved, resolved), (CPlayerPrefs.GetInt("number"), SaveFileManager.Get("number", 0, File)));
    }

    [Fact]
    public void The_storys_old_coins_join_the_balance_once()
    {
        using var stage = StartStage.Open(prepare: () => QVPrefs.SetInt("PQ_Coins", 250)).UntilSeen("Level 1");
        // 480 coins of a new player and the 250 old ones. The restart must not add them again.
        Assert.Equal(730, CurrencyController.GetBalance());
        stage.Restart().UntilSeen("Level 1");
        Assert.Equal(730, CurrencyController.GetBalance());
    }

    [Fact]
    public void Spent_coins_stay_spent_until_the_saves_know_it_and_then_a_larger_saved_balance_counts()
    {
        using var stage = WordStage.Start(level: 3);
        CurrencyController.DebitBalance(240);
        SaveFileManager.Set("coins", 480, File); // As if the write had not got through.
        stage.Restart().UntilSeen("Level 4").Seconds(1);
        // The larger 480 in the saves loses, since the device still knows of coins spent that the
        // saves have not heard of. After that both hold 240, and a larger balance in the saves is
        // taken over by the next read, without a restart.
        Assert.Equal((240, 240), (CurrencyController.GetBalance(), SaveFileManager.Get("coins", 0, File)));

        SaveFileManager.Set("coins", 900, File);
        Assert.Equal(900, CurrencyController.GetBalance());
    }

    [Fact]
    public void Without_a_network_the_shared_saves_wait_for_what_the_device_has()
    {
        using var devices = new TwoDevices();
        devices.Start(0, isOffline: true);
        devices.Play(0, levels: 3);
        // The 0 is the default given to Get: nothing has reached the saves yet. Starting the same
        // device with a network brings them up to 3.
        Assert.Equal((3, 0), (Prefs.UnlockedLevel, SaveFileManager.Get("unlocked_level", 0, File)));
        devices.Start(0);
        Assert.Equal((3, 3), (Prefs.UnlockedLevel, SaveFileManager.Get("unlocked_level", 0, File)));
    }

    [Fact]
    public void Every_record_of_the_reached_level_follows_it_and_the_story_keeps_the_highest()
    {
        using var stage = WordStage.Start(level: 12);
        // The first record counts levels from 0, the second from 1, so 12 and 13 mean the same
        // place.
        Assert.Equal((12, 13, 13), Records());
        QVPrefs.SetInt("PQ_CurrentLevel", 40); // As older saves may have it.
        stage.Restart().UntilSeen("Level 13");
        // The restart puts the second record back to 13, while the highest level keeps the 40.
        // Setting the level down to 5 moves the first two and again leaves the 40.
        Assert.Equal((12, 13, 40), Records());
        Prefs.UnlockedLevel = 5;
        Assert.Equal((5, 6, 40), Records());

        static (int, int, int) Records() =>
            (QVPrefs.GetInt("currentLevel"), QVPrefs.GetInt("PQ_CurrentLevel"), LevelProgressManager.Instance.HighestUnlockedLevel);
    }

    [Theory]
    [InlineData(18, false)]
    [InlineData(19, true)]
    public void The_jigsaw_opens_at_the_twentieth_level(int won, bool isOpen)
    {
        using var stage = WordStage.Start(won, atHome: true);
        // The date is set before the restart, so that the home screen is built on that day.
        // Waiting for "Daily" and three seconds more keeps a screen that is still loading from
        // passing as one without a jigsaw.
        stage.Clock.SetDate(JigsawStage.Friday);
        Assert.Equal(isOpen, stage.Restart().UntilSeen("Daily").Seconds(3).Sees("Jigsaw"));
    }

    /// <summary>
    /// Set 0 ends with level 4, set 1 spans 5 to 9 and set 2 starts at 10. From level 35 on, 1563
    /// sets share 31260 levels, 20 each on average. Levels below 0 or past 31294 belong to none.
    /// </summary>
    [Theory]
    [InlineData(-1, null)]
    [InlineData(4, 0)]
    [InlineData(5, 1)]
    [InlineData(9, 1)]
    [InlineData(10, 2)]
    [InlineData(19, 2)]
    [InlineData(34, 3)]
    [InlineData(35, 4)]
    [InlineData(31294, 1566)]
    [InlineData(31295, null)]
    public void Every_level_belongs_to_one_set(int level, int? pack) =>
        Assert.Equal(pack, PackConfig.GetPackForLevel(level)?.Index);

    [Fact]
    public void Sets_that_were_never_paid_can_be_caught_up_with_once()
    {
        using var stage = WordStage.Start(level: 22);
        PackManager.Instance.CheckAndClaimPendingRewards();
        PackManager.Instance.CheckAndClaimPendingRewards();
        // Three sets pay 24 coins each, 552 with the starting balance. The second call finds
        // nothing left to pay.
        Assert.Equal((480 + 3 * 24, 3), (CurrencyController.GetBalance(), PackPrefs.GetHighestUnlockedPack()));
    }

    [Fact]
    public void Attempts_count_as_games_and_unlocking_every_level_wins_none()
    {
        using var stage = WordStage.Start(level: 2);
        var progress = LevelProgressManager.Instance;
        progress.RegisterLevelAttempt(1);
        progress.UnlockAllLevels();
        // Unlocking goes one past the last level of the list. The 1 is the registered attempt, and
        // the zeros show that no wins were added.
        Assert.Equal(new(QVGameManager.Instance.Levels.Count + 1, 0, 1, 0, 0), progress.GetProgressSummary());
    }

    [Fact]
    public void The_profile_counts_the_answers_of_the_won_levels()
    {
        using var stage = WordStage.Start(level: 2);
        var answers = QVGameManager.Instance.Levels[0].answers + QVGameManager.Instance.Levels[1].answers;
        // Counting bars gives the number of answers only if each list has one bar per word, not
        // just between words.
        Assert.Equal(answers.Count(letter => letter == '|'), Words());

        Prefs.UnlockedLevel = QVGameManager.Instance.Levels.Count;
        var wholeList = Words();
        Prefs.UnlockedLevel++;
        // A won level beyond the loaded list must still add its answers, somewhere from 2 to 20.
        Assert.InRange(Words() - wholeList, 2, 20);

        // The count of answers is handed out in the field firstTryWins.
        static int Words() => PlayerStatsTracker.Instance.GetStatsSummary().firstTryWins;
    }
}
