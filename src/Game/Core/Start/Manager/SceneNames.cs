using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Core.Start.Manager;

/// <summary>The scenes that startup goes through.</summary>
public static class SceneNames
{
    /// <summary>Starts the game.</summary>
    public const string Preload = "_preload";

    public const string Classic = "Main";
    public const string New = "Main2026";
    public const string Story = "StoryMode";
    public const string Menu = "Menu";
    public const string Worlds = "Worlds";
    public const string LevelMap = "LevelMap";

    /// <summary>The word game, in the interface that the player has.</summary>
    public static string Game => ExperimentHelper.IsUpdate2026Enabled() ? New : Classic;
}
