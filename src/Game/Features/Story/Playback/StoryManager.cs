using Kestrane.Game.Core.Start.Bundles;
using Kestrane.Game.Features.Story.Playback.Episodes;
using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Features.Story.Playback;

/// <summary>
/// Knows the story: its episodes and cast, which of them the player has seen, which one is due, and how it is played. The
/// catalogue grows with every story pack that arrives.
/// </summary>
public sealed partial class StoryManager : Singleton<StoryManager>
{
    readonly Dictionary<string, CharacterData> characters = [];
    readonly OrderedDictionary<string, EpisodeData> episodes = [];

    /// <summary>In the order in which they were first read.</summary>
    public IEnumerable<EpisodeData> Episodes => episodes.Values;

    public CharacterData? GetCharacter(string? id) => characters.GetValueOrDefault(id ?? "");

    /// <summary>Takes an episode's file into the catalogue, in place of one with the same id. A broken one is skipped.</summary>
    public void AddEpisode(string text)
    {
        if (StoryFiles.Parse<EpisodeData>(text, "episode") is not { } episode)
            return;
        if (episode.IsWhole)
            episodes[episode.episodeId] = episode;
        else
            Log.Warning($"[StoryManager] Skipping the episode '{episode.episodeId}': it has no id, or gaps in its scenes");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!AssetManager.Available)
            return;
        if (AssetManager.AssetBundlesReady())
            LoadEpisodes();
        else
            AssetManager.Instance.OnP1BundlesLoaded.Add(OnBundlesReady);
        StoryAssetProvider.ListenForPacks(OnStoryPackLoaded, this);
    }

    void OnBundlesReady()
    {
        Log.Info("[StoryManager] Asset bundles ready, loading episodes...");
        LoadEpisodes();
    }

    void OnStoryPackLoaded(string name)
    {
        Log.Info($"[StoryManager] Story pack loaded: {name}, reloading episodes...");
        LoadEpisodes();
    }

    void LoadEpisodes()
    {
        if (characters.Count == 0)
            LoadCharacters();
        Array.ForEach(StoryAssetProvider.LoadAllEpisodeData(), AddEpisode);
        Log.Info($"[StoryManager] Loaded {episodes.Count} episodes total");
        foreach (var warning in Episodes.Select(CheckTaskOrder).OfType<string>())
            Log.Warning($"[StoryManager] VALIDATION: {warning}");
        RepairSeenEpisodes();
    }

    void LoadCharacters()
    {
        var file = StoryFiles.Parse<CharactersRootWrapper>(StoryAssetProvider.LoadCharactersData(), "characters file");
        if (file is null)
            Log.Warning("[StoryManager] Could not load characters.json from BundleSource");
        foreach (var character in file?.characters ?? [])
        {
            if (character?.id is { } id)
                characters[id] = character;
        }
    }
}
