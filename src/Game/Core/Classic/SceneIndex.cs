namespace Kestrane.Game.Core.Classic;

/// <summary>The numbers under which <see cref="CUtils.LoadScene"/> knows the scenes of the level selection.</summary>
public static class SceneIndex
{
    public const int Worlds = 3;
    public const int Menu = 4;
    public const int LevelMap = 5;
}
