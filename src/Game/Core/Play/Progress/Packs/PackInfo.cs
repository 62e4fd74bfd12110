namespace Kestrane.Game.Core.Play.Progress.Packs;

/// <summary>Some levels in a row that pay together; players know it as a set.</summary>
/// <param name="Index">Which one it is, counted from 0.</param>
/// <param name="LevelCount">How many levels it has.</param>
/// <param name="StartLevelNumber">The first of them.</param>
public sealed record PackInfo(int Index, int LevelCount, int StartLevelNumber)
{
    public int EndLevelNumber => StartLevelNumber + LevelCount - 1;
}
