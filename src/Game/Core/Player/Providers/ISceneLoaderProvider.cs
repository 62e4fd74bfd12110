namespace Kestrane.Game.Core.Player.Providers;

/// <summary>The way between the story scene and the word game.</summary>
public interface ISceneLoaderProvider
{
    void LoadGameScene(int levelNumber);

    void LoadStoryScene();

    /// <summary>Returns from a level without stars.</summary>
    void ReturnToStoryMode();
}
