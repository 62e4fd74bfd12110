namespace Kestrane.Game.Core.Records.Analytics;

/// <summary>
/// What events tell about the player's collections. Each feature sets its own entries; without it they read as nothing.
/// </summary>
public sealed class CollectionFacts
{
    static readonly PerGame<CollectionFacts> current = new(() => new());

    public static CollectionFacts Current => current.Value;

    public Func<int> Sparks { get; set; } = () => 0;

    public Func<int> UniqueCards { get; set; } = () => 0;

    /// <summary>The card collection's progress, as it goes into <c>boss_info</c>.</summary>
    public Func<string> CardProgress { get; set; } = () => "";

    /// <summary>All points earned in the jigsaw event.</summary>
    public Func<int> JigsawPoints { get; set; } = () => 0;

    /// <summary>All picks earned in the hidden-treasure event.</summary>
    public Func<int> Picks { get; set; } = () => 0;
}
