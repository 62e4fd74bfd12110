using System.Numerics;
using Kestrane.Game.Core.Commerce.Ads;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;
using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.Testing;

/// <summary>The game with a level on the game screen.</summary>
public static class WordStage
{
    /// <summary>Remote values with which the first ads need no long wait.</summary>
    const string AdsSoon = "\"delayTimeForAdSDKWakeUp\": 0, \"timeBetweenInterstitials\": 14";

    /// <summary>
    /// Starts at a level of the list; letters and answers stand for one that was left unfinished. No popup opens by
    /// itself but those that the test asks for.
    /// </summary>
    public static Stage Start(
        int level = 0,
        string letters = "",
        string answers = "",
        string extras = "",
        string configuration = "",
        string services = "",
        PopupTurn[]? popups = null,
        bool atHome = false)
    {
        var stage = StartStage.Open(configuration, services, prepare: () =>
        {
            if (!Preferences.Has("unlocked_level"))
                (Prefs.UnlockedLevel, Prefs.Dish, Prefs.Answers, Prefs.Extras) = (level, letters, answers, extras);
            MainController.SkipHomeScreenOnLoad = !atHome;
            PopupQueue.AllowOnly([.. popups ?? [], PopupTurn.Delivery]);
        });
        return stage.UntilSeen($"Level {level + 1}").Frames();
    }

    /// <summary>Starts at a level, for a player who has won so many, and waits until ads could come.</summary>
    public static Stage StartWithAds(int level = 9, int wins = 0, string configuration = "", string services = "")
    {
        var stage = Start(level, configuration: $"{AdsSoon}, {configuration}", services: services);
        QVPrefs.SetInt(GameAdManager.WinCountKey, wins);
        GameAdManager.Instance.CheckAndRequestAds();
        return stage.Until(() => GameAdManager.Instance.IsAdSDKInitialized).Seconds(15);
    }

    /// <summary>The letters on the wheel, from the top to the left and round.</summary>
    public static string Wheel => TextPreview.Instance.Word;

    /// <summary>Where a finger goes that traces a word.</summary>
    public static Vector2[] PointsOf(this PlayedGame game, string word)
    {
        var letters = Find.Below<Label>(Find.First<Pan>()!.Node).ToList();
        return [.. word.Select(letter =>
        {
            var label = letters.First(label => label.Text == $"{letter}");
            letters.Remove(label);
            return game.PointOf(label.Node);
        })];
    }

    public static TGame Trace<TGame>(this TGame game, string word)
        where TGame : PlayedGame =>
        game.Drag(game.PointsOf(word));

    /// <summary>Finds all answers that are left.</summary>
    public static TGame Solve<TGame>(this TGame game)
        where TGame : PlayedGame
    {
        foreach (var line in WordRegion.Instance.Lines.Where(line => !line.IsShown))
            game.Trace(line.Answer);
        return game;
    }
}
