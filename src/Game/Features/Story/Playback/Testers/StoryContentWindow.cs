/*
 * Builds its list once, on opening: a count of seen episodes, the faults from StoryChecker, then
 * the packs of the index, each with its episodes in story order. Nothing here refreshes it, so
 * packs or progress that arrive later show only after reopening. The debug options beside it open
 * the window, or change progress and the task button without needing it open.
 */
using Kestrane.Game.Features.Story.Playback.Cast;
using Kestrane.Game.Features.Story.Playback.Episodes;
using Kestrane.Game.Features.Story.Playback.Packs;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Testers;

/// <summary>
/// Shows developers the packs, rooms and episodes that are there, and what is wrong with them. A tap plays an episode.
/// </summary>
sealed class StoryContentWindow : QVWindow
{
    ScrollView list = null!;

    static StoryManager Story => StoryManager.Instance;

    protected override void OnCreated()
    {
        var card = Card("", (980, 1700), (1400, 1000));
        list = card.List(at => at.Fill(40, 70, 40, 40), spacing: 12);
        var faults = StoryChecker.Check().ToList();
        Line($"{Story.GetProgress().Seen} of {Story.GetProgress().Total} episodes seen, {faults.Count} faults", Palette.Ink);
        faults.ForEach(fault => Line(fault, Palette.Badge));
        foreach (var pack in StoryAssetProvider.Index?.Packs ?? [])
        {
            var isLoaded = StoryAssetProvider.IsBundleLoaded(pack.runtimeBundleName!);
            Line($"{pack.runtimeBundleName}: {(isLoaded ? string.Join(", ", pack.rooms ?? []) : "not loaded")}", Palette.Bronze);
            // A pack without chapters gets its heading but no rows. Rows come from StoryManager's
            // catalogue, matched by chapter, not from the pack itself.
            foreach (var episode in Story.Episodes.Where(episode => pack.chapters?.Contains(episode.chapter) == true)
                .OrderBy(one => one.Place))
                Row(episode);
        }
    }

    [DebugOption("Story", "Packs and Episodes")]
    static void ShowContent() => new StoryContentWindow().Open();

    [DebugOption("Story", "Forget Seen Episodes")]
    static void Forget() => StoryTrigger.ResetStoryProgress();

    [DebugOption("Story")]
    static bool PlainTaskButton
    {
        // Without a controller this reads false, and setting it does nothing.
        get => CharacterSpriteController.Instance?.UsesPlainTaskButton == true;
        set => CharacterSpriteController.Instance?.UsesPlainTaskButton = value;
    }

    [DebugOption("Story", "Seen Up To Chapter", Min = 0)]
    static int SeenChapters
    {
        get => StoryManager.Available ? StoryPackNames.GetChapterFromEpisodeId(Story.GetHighestSeenEpisodeId() ?? "ch0_") : 0;
        set
        {
            // Marking only adds to the seen ids, so going from chapter 5 down to 3 needs the reset
            // first.
            Story.ResetProgress();
            Story.MarkEpisodesSeenUpToChapter(value);
        }
    }

    void Line(string text, SKColor color) => list.Content.Text(text, Top(), 36, color, lines: 2).IsVerbatim = true;

    void Row(EpisodeData episode)
    {
        var row = list.Content.Plate(Plates.Inset, Top(), (0, 140)).Node;
        var seen = Story.HasSeenEpisode(episode.episodeId) ? ", seen" : "";
        var label = row.Text($"{episode.title}\n{episode.episodeId}{seen}", at => at.Fill(left: 30, right: 400), 38);
        (label.IsVerbatim, label.Align, label.MinSize) = (true, Align.Left, 26);
        // One portrait for each speaker, taken from their first line that is no voice-over; the
        // first three stand 20, 110 and 200 from the right.
        foreach (var (index, line) in episode.Lines.Where(line => !line.IsVoiceOver).DistinctBy(line => line.speaker).Index())
            row.Part("Portrait", Right(20 + index * 90), (96, 130))
                .Add(new Image { Picture = Story.GetPortrait(line.portrait), KeepsAspect = true });
        Buttons.Pressable(row, row, () =>
        {
            // The story's canvas lies below windows, so this one closes before the episode plays.
            CloseWindow();
            Story.PlayEpisode(episode.episodeId);
        });
    }
}
