/*
 * Tests the map of worlds and levels: swiping between worlds, replaying a won level, and friends'
 * avatars. Apart from the swipe table, each test starts a stage at a saved level, taps through
 * scenes as a player would, and then compares stored progress with what was there before. Level
 * numbers count from zero in the code and from one on the screen, so saved level 320 is shown as
 * "321".
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Online.Social;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Features.Rush;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.LevelMap;

namespace Kestrane.Game.Tests.WordGame;

public class LevelMapTests
{
    /// <summary>
    /// The swipe starts on page 2 of 5 and the position is where the scroll stands at release.
    /// Going right, 2.1 is too little to leave page 2, while 2.3 goes on to 3. After a long swipe
    /// the same holds from page 3: 3.1 stays there and 3.4 gives 4. At the left end -0.3 is held at
    /// page 0.
    /// </summary>
    [Theory]
    [InlineData(2.3f, 1, 3)]
    [InlineData(2.1f, 1, 2)]
    [InlineData(3.1f, 1, 3)]
    [InlineData(3.4f, 1, 4)]
    [InlineData(1.7f, -1, 1)]
    [InlineData(-0.3f, -1, 0)]
    public void A_quick_swipe_takes_the_next_world_in_its_way(float position, int direction, int page) =>
        Assert.Equal(page, SnapScrollRect.PageAfterSwipe(2, position, direction, count: 5));

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void The_map_opens_at_the_players_level_and_a_won_one_is_replayed_for_nothing(int update2026)
    {
        using var stage = WordStage.Start(level: 320, configuration: $"\"Update2026V1\": {update2026}");
        CUtils.LoadScene(SceneIndex.Menu);
        stage.Seconds(1).Tap("Play").Seconds(0.5);
        Assert.Equal(Worlds.Unlocked, Find.First<SnapScrollRect>()!.CurrentPage);

        // "322" lies beyond the unlocked level, so tapping it must open nothing; the tap on "319"
        // that follows can work only if the map is still there.
        stage.Tap(stage.Element($"World {Worlds.Unlocked + 1}").GetAbove<ScrollView>()!.Content.Children[Worlds.Unlocked]
            .Child("Levels")!)
            .UntilSeen("321").Frames().Tap("322").Seconds(1).Tap("319").UntilSeen("Level 319").Seconds(1);
        // Both are read before the win: the balance to compare with later, and the first extra
        // word of the replayed level.
        var (coins, extra) = (CurrencyController.GetBalance(), MainController.Instance.GameLevel.validWords.Split('|')[0]);
        RushOptions.UseShortTimes();
        QVRushModeController.Instance.StartRushMode();
        stage.Trace(extra.ToUpperInvariant()).Solve().UntilSeen("Level Complete").Seconds(4);

        // A replay moves neither the unlocked level nor the coins, and adds nothing to the extra
        // words' progress or the rush score.
        Assert.Equal((320, coins), (Prefs.UnlockedLevel, CurrencyController.GetBalance()));
        Assert.Equal((0, 0), (Prefs.ExtraProgress, RushModePrefs.RushGameScore));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_level_beyond_the_list_is_replayed_with_its_own_letters_and_without_the_words_of_the_last_time()
    {
        using var stage = WordStage.Start(level: 600, configuration: "\"Update2026V1\": 0");
        // The last world runs up to the unlocked level: 450 + 151 = 601 levels, which are indexes
        // 0 to 600.
        Assert.Equal([(400, 50), (450, 151)], [Worlds.LevelsOf(8), Worlds.LevelsOf(Worlds.Unlocked)]);
        var own = MainController.Instance.GameLevel;
        // The second round is the one that matters: the first has left an extra word in storage,
        // and the replay must begin without it.
        for (var time = 1; time <= 2; time++)
        {
            ReplayedLevel.StartInNextScene(600);
            MainController.Instance.LoadNextLevel();
            stage.Until(() => PlayedLevel.Current is ReplayedLevel).Seconds(1);
            Assert.Equal(own.word, MainController.Instance.GameLevel.word);
            Assert.Empty(Prefs.GetExtraWords(0, 0, PlayedLevel.Current!.StoredIndex));
            stage.Trace(own.validWords.Split('|')[0].ToUpperInvariant());
            Assert.NotEmpty(Prefs.GetExtraWords(0, 0, PlayedLevel.Current!.StoredIndex));
        }
    }

    [Fact]
    public void The_classic_menu_leads_to_a_map_with_friends_on_their_levels()
    {
        using var stage = WordStage.Start(level: 2, configuration: "\"Update2026V1\": 0");
        DialogController.Instance.ShowDialog(DialogType.Settings);
        stage.Seconds(0.5).Tap("Menu").Seconds(1.5).Tap("Like").Seconds(0.5).Tap("Play with friends")
            .Until(() => FacebookUtils.FriendLevels.Count > 0);
        CUtils.LoadScene(SceneIndex.LevelMap);
        stage.Seconds(0.5);

        // The avatar has to stand within 70 of the label that bears the first friend's level.
        var distance = stage.PointOf(Find.First<FriendAvatar>()!.Node) - stage.PointOf($"{FacebookUtils.FriendLevels[0]}");
        Assert.InRange(distance.Length(), 0, 70);
    }
}
