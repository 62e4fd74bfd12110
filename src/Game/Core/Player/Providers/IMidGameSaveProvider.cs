namespace Kestrane.Game.Core.Player.Providers;

/// <summary>An unfinished level that the story resumes as soon as it is entered.</summary>
public interface IMidGameSaveProvider
{
    bool HasSavedGame { get; }

    int LevelNumber { get; }
}
