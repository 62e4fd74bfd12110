namespace Kestrane.Game.Core.Records.Analytics.Story;

/// <summary>What the story's events tell about the player. The features set the entries; without them they are neutral.</summary>
public sealed class StoryFacts
{
    static readonly PerGame<StoryFacts> current = new(() => new());

    public static StoryFacts Current => current.Value;

    public Func<int> Stars { get; set; } = () => 0;

    /// <summary>The room on screen; null outside the story.</summary>
    public Func<(int Chapter, string Id)?> Room { get; set; } = () => null;

    public Func<IReadOnlyList<string>> RoomOrder { get; set; } = () => [];

    public Func<int> HighestSeenEpisode { get; set; } = () => 0;

    /// <summary>The jigsaw's stage, and the id of its event if one is loaded.</summary>
    public Func<(int Stage, string? EventId)> Jigsaw { get; set; } = () => (0, null);

    public Func<bool> IsSurvivalRunInProgress { get; set; } = () => false;
}
