/*
 * Queries and changes the record of seen episodes, using the same seen ids and episode list as
 * playback.
 */
namespace Kestrane.Game.Features.Story.Playback;

/// <content>What the game does not call.</content>
public sealed partial class StoryManager
{
    public bool HasSeenEpisode(string id) => SeenIds.Contains(id);

    public bool HasUnseenEpisodes() => Unseen.Any();

    /// <summary>
    /// Place compares the chapter first and then the episode, so (1, 9) comes before (2, 1). Null
    /// when nothing is unseen.
    /// </summary>
    public string? GetNextUnseenEpisodeId() => Unseen.MinBy(episode => episode.Place)?.episodeId;

    public string? GetHighestSeenEpisodeId() => Seen.MaxBy(episode => episode.Place)?.episodeId;

    public (int Seen, int Total) GetProgress() => (SeenIds.Length, episodes.Count);

    public void MarkEpisodesSeenUpToChapter(int chapter)
    {
        // Nothing is logged when no episode was marked.
        if (Mark(episode => episode.chapter <= chapter) is > 0 and var count)
            Log.Info($"[StoryManager] Marked {count} episodes as seen (chapters 1-{chapter})");
    }

    public void ResetProgress() => QVPrefs.DeleteKey(SeenKey);

    public bool HasTriggeredEpisode(Func<string, string, bool>? isTaskCompleted) =>
        GetNextTriggeredEpisode(isTaskCompleted) is not null;
}
