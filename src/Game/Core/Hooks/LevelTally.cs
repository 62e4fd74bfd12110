namespace Kestrane.Game.Core.Hooks;

/// <summary>What a won level has granted, for its analytics event. Each feature writes its own number.</summary>
public sealed class LevelTally
{
    public int JigsawPieces { get; set; }

    public int PassKeys { get; set; }

    public int CardGrants { get; set; }

    public int Hammers { get; set; }

    public override string ToString() =>
        string.Join('_', new[] { JigsawPieces, PassKeys, CardGrants, Hammers }.Select(number => Math.Max(0, number)));
}
