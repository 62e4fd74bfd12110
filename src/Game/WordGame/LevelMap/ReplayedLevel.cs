using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>
/// A won level that is played once more. It only borrows the game screen, so it neither pays nor moves the player back.
/// </summary>
sealed class ReplayedLevel : PlayedLevel
{
    public override string Title => $"Level {Level.levelNumber}";

    public override string HintPrefix => $"replay_{Level.levelNumber - 1} ";

    public override string FoundWords { get; set; } = "";

    public override string WinNote => "Solved again!";

    public override bool IsWon => true;

    public static void StartInNextScene(int level)
    {
        Scenes.OnLoaded.Add(Start);

        void Start(Scene scene)
        {
            Scenes.OnLoaded.Remove(Start);
            if (MainController.Available)
                MainController.Instance.Schedule(0, () => MainController.Instance.Lend(Of(level)));
        }
    }

    static ReplayedLevel Of(int level) => new() { Level = RegularLevel.Listed(level) with { levelNumber = level + 1 } };
}
