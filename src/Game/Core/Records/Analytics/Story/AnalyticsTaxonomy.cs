namespace Kestrane.Game.Core.Records.Analytics.Story;

/// <summary>Names the player's place in the story.</summary>
public static partial class AnalyticsTaxonomy
{
    public static (int Chapter, string RoomId) GetStoryModeInfo() => StoryFacts.Current.Room() ?? (1, "0");
}
