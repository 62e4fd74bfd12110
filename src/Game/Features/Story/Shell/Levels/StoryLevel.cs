using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Features.Story.Shell.Tutorial;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Help;

namespace Kestrane.Game.Features.Story.Shell.Levels;

/// <summary>
/// The word level that the story has opened. It stays open until it is won, also across restarts: going on with it costs no
/// second life, and its stars are earned wherever the player finishes it.
/// </summary>
static class StoryLevel
{
    const string OpenKey = "story_open_level";
    const string HelpKey = "story_help_uses";

    static readonly PerGame<bool> leadsBack = new(() => false);

    public static bool IsOpen(int levelNumber) => QVPrefs.GetInt(OpenKey) == levelNumber;

    /// <summary>Whether starting it takes one.</summary>
    public static bool CostsLife(int levelNumber) => !IsOpen(levelNumber) && !LifeManager.Instance.UnlimitedLives;

    public static void Open(int levelNumber)
    {
        if (IsOpen(levelNumber))
            return;
        Close();
        QVPrefs.SetInt(OpenKey, levelNumber);
    }

    public static void Close()
    {
        QVPrefs.DeleteKey(OpenKey);
        QVPrefs.DeleteKey(HelpKey);
    }

    public static int StarsFor(int helpUses) =>
        helpUses switch
        {
            0 => 3,
            <= 2 => 2,
            _ => 1,
        };

    /// <summary>Joins the word game's scene, however that was opened.</summary>
    public static void Attach(Node screen)
    {
        leadsBack.Value |= Scenes.GetParam(SceneDataKeys.LEVEL_NUMBER_KEY).Length > 0;
        var game = screen.Get<MainController>()!;
        WordRegion.OnHelpUsed.Add(CountHelp, game);
        PopupQueue.HoldOffersWhile(game, () =>
            IsOpen(game.Level + 1) && TutorialProgress.LeadsToLevel(LevelProgressManager.Instance.GamesWon + 1));
    }

    public static void Start(int levelNumber)
    {
        if (!IsOpen(levelNumber))
            return;
        LevelProgressManager.Instance.RegisterLevelAttempt(levelNumber);
        WordRegion.Instance.Run(PreGameBoosterApplier.Apply(WordRegion.Instance));
    }

    /// <summary>
    /// Pays the stars at once, so that they are the player's however they leave the level-complete screen.
    /// </summary>
    public static void Win(LevelWin win, HomeEntry entry)
    {
        if (!IsOpen(win.Index + 1))
            return;
        var stars = StarsFor(QVPrefs.GetInt(HelpKey));
        SaveTransaction.Run(() =>
        {
            if (PreGameBoosterApplier.Take(PowerupType.LuckyBreak))
                win.CoinFactor *= 2;
            LevelProgressManager.Instance.CompleteLevel(win.Index + 1, stars);
            StarManager.Instance.AddStars(stars);
            StoryModeSceneLoader.Announce(stars);
            HandOverEarnings(win);
            Close();
        });
        HintUndoBalanceManager.Instance.OnRoundComplete();
        win.Stars = stars;
        win.Show(new(entry with { Open = LeaveForStory, Badge = () => "" }, "UI/star_icon", stars));
    }

    /// <summary>Takes a player who came from the story back there.</summary>
    public static bool TryReturn()
    {
        if (!leadsBack.Value)
            return false;
        leadsBack.Value = false;
        StoryModeSceneLoader.ReturnToStoryMode(SceneDataKeys.Get(SceneDataKeys.STARS_EARNED_KEY));
        return true;
    }

    static void CountHelp()
    {
        var isMeant = !BoostersFtueDialog.IsLeading; // Obeying a tutorial costs no star.
        if (isMeant && MainController.Instance.Played is { IsProgress: true, StoredIndex: var index } && IsOpen(index + 1))
            QVPrefs.Increment(HelpKey, 1);
    }

    static void HandOverEarnings(LevelWin win)
    {
        SceneDataKeys.SetKeysEarned(Earned(Earning.Keys));
        SceneDataKeys.SetJigsawPointsEarned(Earned(Earning.JigsawPoints));
        StoryModeSceneLoader.SetVialSortPointsEarned(Earned(Earning.VialSortPoints));
        StoryModeSceneLoader.SetPicksEarned(Earned(Earning.Picks));

        int Earned(Earning earning) =>
            Feature.All.Select(feature => feature.RoomEntry).Where(entry => entry?.Earning == earning)
                .Sum(entry => win.Shares.Where(share => share.Entry.Title == entry!.Entry.Title).Sum(share => share.Amount));
    }

    // By the screen's own way out, which pays the level's coins.
    static void LeaveForStory()
    {
        leadsBack.Value = true;
        DialogController.Instance.Current?.OnAndroidBackButtonPressed();
    }
}
