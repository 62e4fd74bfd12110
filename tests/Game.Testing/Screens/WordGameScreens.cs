/*
 * Shows the board, its menus and the maps. The screens start a level through WordStage, whose
 * level counts from 0, and then bring the game to a state: FindWords traces the first answers,
 * Dialog opens a dialog by its type, and the map screens load another scene. OnBackground and
 * StartInOldLook change the look before words are traced.
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Online.Social;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.Testing.Screens;

static class WordGameScreens
{
    static readonly GameScreen level = new("Level", () => WordStage.Start(level: 60), stage => stage.FindWords(4));

    static readonly GameScreen longLevel =
        new("Level: a long one", () => WordStage.Start(level: 412), stage => stage.FindWords(7));

    static readonly GameScreen longestLevel = new("Level: the longest", () => WordStage.Start(294), stage => stage.FindWords(9));

    static readonly GameScreen tracing = new("Level: tracing", () => WordStage.Start(level: 120), stage =>
    {
        stage.FindWords(2);
        // Takes the first four letters of the last answer, which must have at least four, or the
        // range throws.
        var points = stage.Seconds(2).PointsOf(WordRegion.Instance.Lines[^1].Answer[..4]);
        // Pressed and moved but not released, so the word is still being traced when the screen is
        // shown.
        stage.Press(points[0]);
        Array.ForEach(points, point => stage.Move(point));
    });

    static readonly GameScreen praise =
        new("Level: praise", () => WordStage.Start(level: 160), stage => stage.FindWords(2)) { Seconds = 1.12 };

    static readonly GameScreen desert = OnBackground("desert", 4);

    static readonly GameScreen autumn = OnBackground("autumn", 5);

    static readonly GameScreen meadow = OnBackground("meadow", 8);

    static readonly GameScreen firstLevel = new("Level: the first", () => WordStage.Start(), stage => stage.UntilSeen("Got it!"));

    static readonly GameScreen classicLevel = new(
        "Level: classic", () => WordStage.Start(level: 60, configuration: "\"Update2026V1\": 0"), stage => stage.FindWords(4));

    static readonly GameScreen extraWords = Dialog("Level: extra words", DialogType.ExtraWord);
    static readonly GameScreen fullJar = new("Level: a full jar", () => WordStage.Start(level: 294), stage =>
    {
        // Index 294 is the level started above, so the words belong to its wheel. They are made
        // upper case because PointsOf looks for labels whose text equals the letter exactly.
        foreach (var word in GameLevel.Split(QVGameManager.Instance.Levels[294].validWords).Take(6))
            stage.Trace(word.ToUpperInvariant());
        stage.Seconds(1).Tap("WordJar");
    });

    static readonly GameScreen oldLook = new("Level: the old look", StartInOldLook, stage => stage.FindWords(3));

    static readonly GameScreen oldWin = new("Level: won in the old look", StartInOldLook, stage => stage.Solve()) { Seconds = 4 };

    static readonly GameScreen pause = Dialog("Menu: pause", DialogType.Pause);
    static readonly GameScreen settings = Dialog("Menu: settings", DialogType.Settings);
    static readonly GameScreen backgrounds = Dialog("Menu: backgrounds", DialogType.SelectBG);

    static readonly GameScreen definitions = new("Level: definitions", () => WordStage.Start(level: 60), stage =>
    {
        stage.FindWords(3);
        // The tap on the book is not enough: the wait ends only once a text with "(" is found.
        stage.Seconds(1).Tap("Book").Until(() => stage.FindText("(") is not null);
    });

    static readonly GameScreen menu = new("Map: menu", () => WordStage.Start(level: 12), _ => CUtils.LoadScene(SceneIndex.Menu));

    static readonly GameScreen worlds =
        new("Map: worlds", () => WordStage.Start(level: 12), _ => CUtils.LoadScene(SceneIndex.Worlds));

    static readonly GameScreen levels = new("Map: levels", () => WordStage.Start(level: 12), _ =>
    {
        // Set before the map is loaded; two of the three friends share level 7.
        FacebookUtils.FriendAvatarUrls = ["content:Avatars/Owl", "content:Avatars/Cat", "content:Avatars/Frog"];
        FacebookUtils.FriendLevels = [7, 7, 18];
        CUtils.LoadScene(SceneIndex.LevelMap);
    });

    /// <summary>
    /// Background 4, for example, starts at index 4 * 20 = 80, which the game shows as "Level 81".
    /// </summary>
    static GameScreen OnBackground(string name, int number) =>
        new($"Level: background {name}", () => WordStage.Start(level: number * 20), stage =>
        {
            MainController.Instance.OnBGUpdate(number);
            stage.FindWords(3);
        });

    static Stage StartInOldLook()
    {
        var stage = WordStage.Start(level: 60, configuration: "\"Update2026V1\": 0");
        // Set while a level is already on the screen, so LoadNextLevel has to follow for the old
        // look to appear.
        QVPrefs.SetInt("defaultToNewTheme", 1);
        QVGameManager.Instance.IsChangeToNewThemePopUpShown = true;
        MainController.Instance.LoadNextLevel();
        return stage.Seconds(1);
    }

    static GameScreen Dialog(string name, DialogType type) =>
        new(name, () => WordStage.Start(level: 12), _ => DialogController.Instance.ShowDialog(type));

    /// <summary>
    /// Traces answers from the start of the list, and all of them if there are fewer than count.
    /// Unlike Solve it does not leave out lines already shown, so a second call would begin with
    /// the same words again.
    /// </summary>
    static void FindWords(this Stage stage, int count)
    {
        foreach (var line in WordRegion.Instance.Lines.Take(count))
            stage.Trace(line.Answer);
    }
}
