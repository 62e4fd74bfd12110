/*
 * Runs one episode at a time, with a scene index and a line index as its cursor. PlayEpisode
 * resets the cursor and Begin prepares the box and the cast; after that AdvanceDialog moves the
 * cursor, PlayScene sets up a scene and PlayCurrentDialog shows a line. Attach has to supply the
 * dialogue box before an episode with text can play. A non-null currentEpisode means that one is
 * playing, so it is cleared before OnDialogEnd is raised.
 */
using Kestrane.Game.Features.Story.Playback.Cast;
using Kestrane.Game.Features.Story.Playback.Dialogue;
using Kestrane.Game.Features.Story.Playback.Episodes;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback;

// Plays an episode line by line, in the dialogue box and on the stage.
public sealed partial class StoryManager
{
    DialogUI? dialogUI;
    IRoomScreen? room;
    EpisodeData? currentEpisode;
    int sceneIndex;
    int lineIndex;

    public Listeners OnDialogStart { get; } = new();

    /// <summary>Raised when an episode ends or is abandoned. A listener may start the next one.</summary>
    public Listeners OnDialogEnd { get; } = new();

    /// <summary>Tells analytics whether an episode that has just ended was watched (true) or skipped.</summary>
    public Listeners<bool> OnEpisodeReported { get; } = new();

    public Listeners<string> OnEpisodeComplete { get; } = new();

    /// <summary>The episode's id and the room that it unlocks.</summary>
    public Listeners<string, string> OnEpisodeCompleteWithRoom { get; } = new();

    public bool IsEpisodePlaying => currentEpisode is not null;

    static CharacterSpriteController? Cast => CharacterSpriteController.Instance;

    /// <summary>
    /// Filters out a screen that was destroyed while the field still refers to it.
    /// </summary>
    IRoomScreen? Room => Alive.IsAlive(room) ? room : null;

    /// <summary>
    /// Null when nothing plays or the index lies past the last scene.
    /// </summary>
    SceneData? CurrentScene => currentEpisode?.scenes.ElementAtOrDefault(sceneIndex);

    /// <summary>Starts an episode; one that is playing is replaced without an end.</summary>
    public void PlayEpisode(string id)
    {
        if (!episodes.TryGetValue(id, out var episode))
        {
            Log.Error($"[StoryManager] Episode not found: {id}");
            return;
        }
        (currentEpisode, sceneIndex, lineIndex) = (episode, 0, 0);
        // Also true for an episode without any lines. The check comes before the one for the box,
        // so such an episode completes even where no box is attached.
        if (episode.Lines.All(line => string.IsNullOrWhiteSpace(line.text)))
        {
            Log.Info($"[StoryManager] Auto-completing dialogless episode: {id}");
            OnDialogStart.Raise();
            EndEpisode(watched: true);
        }
        else if (dialogUI.IsAlive())
        {
            Begin(episode, dialogUI);
        }
        else
        {
            Log.Error("[StoryManager] DialogUI not found in scene!");
            // Cleared before the event, so a listener finds nothing playing. The episode is not
            // marked as seen.
            currentEpisode = null;
            OnDialogEnd.Raise();
        }
    }

    /// <summary>Goes on to the next line, the next scene, the cliffhanger or the end.</summary>
    public void AdvanceDialog()
    {
        if (currentEpisode is null || !dialogUI.IsAlive())
            return;
        // The conditions are tried in order, and their increments move the cursor. In a scene of
        // two lines, lineIndex goes from 1 to 2, which is past the last line, so the cliffhanger,
        // the next scene or the end follows. A scene without lines ends the episode.
        if (CurrentScene is not { dialog.Count: > 0 } scene)
            EndEpisode(watched: true);
        else if (++lineIndex < scene.dialog.Count)
            PlayCurrentDialog(dialogUI);
        else if (scene.cliffhanger is { text.Length: > 0 } cliffhanger)
            ShowCliffhanger(cliffhanger, dialogUI);
        else if (++sceneIndex < currentEpisode.scenes.Count)
            PlayScene(dialogUI);
        else
            EndEpisode(watched: true);
    }

    /// <summary>Ends the episode now, with the cast where its last line would have left it.</summary>
    public void SkipCurrentEpisode()
    {
        if (currentEpisode is null)
        {
            Log.Warning("[StoryManager] SkipCurrentEpisode called but no episode is playing");
            return;
        }
        Log.Info($"[StoryManager] Skipping episode: {currentEpisode.episodeId}");
        // The stage is emptied first, because the computed directions are full spawns for
        // everybody who remains.
        Cast?.ClearAllCharacters();
        foreach (var direction in FinalCast.ComputeFinalCharacterStates(currentEpisode))
            Cast?.ProcessStageDirection(direction);
        // Saved before EndEpisode, whose listeners may start another episode and thereby clear the
        // cast.
        Cast?.SaveCharacterStates();
        EndEpisode(watched: false);
    }

    /// <summary>Lifts the darkness that an episode which unlocks a room leaves over the screen.</summary>
    public void ClearDarkOverlay() => dialogUI.OrNull()?.ClearDarkOverlay();

    /// <summary>Takes the parts of a new story scene.</summary>
    internal void Attach(DialogUI box, IRoomScreen? roomScreen) => (dialogUI, room) = (box, roomScreen);

    /// <summary>The scene is left. An episode that was playing stays unseen and comes again.</summary>
    internal void Detach(DialogUI box)
    {
        // A box that has already been replaced must not disconnect its successor.
        if (dialogUI != box)
            return;
        (dialogUI, room, currentEpisode) = (null, null, null);
        foreach (var portrait in portraits.Values)
            portrait.Release();
    }

    void Begin(EpisodeData episode, DialogUI box)
    {
        // GetPortrait stores what it finds, so the lookups during the dialogue reuse these
        // prepared pictures.
        foreach (var line in episode.Lines)
            GetPortrait(line.portrait)?.Prepare();
        box.SpeakerNameBoxStyles = [.. characters.Select(each => SpeakerNameBoxStyle.Colored(each.Key, each.Value.Color))];
        box.SetEpisodeInfo(episode.chapter, episode.episode, episode.title ?? "", episode.Lines.Count());
        // The old cast has to go before PlayScene, which spawns this episode's own characters.
        Cast?.ClearAllCharacters();
        PersistedCast.ClearPersistedCharacters();
        Cast?.UseStoryContainer();
        OnDialogStart.Raise();
        box.Show();
        PlayScene(box);
    }

    /// <summary>
    /// Expects sceneIndex to be set already, and restarts the lines.
    /// </summary>
    void PlayScene(DialogUI box)
    {
        lineIndex = 0;
        box.ResetSpeakerSides();
        // A scene without lines is left unshown with the episode still current; the next
        // AdvanceDialog ends it.
        if (CurrentScene is not { dialog.Count: > 0 } scene)
        {
            Log.Error($"[StoryManager] Scene {sceneIndex} ({CurrentScene?.sceneId}) has no dialog!");
            return;
        }
        SetBackground(scene.background, box);
        box.Effects.SetDarkenEffect(scene.effect == "darken");
        // Rain falls over pictures, not over rooms.
        box.Effects.SetRain(scene.effects?.ambientSound == "rain" && !IsRoomBackground(scene.background));
        if (scene.effects is { } effects)
            box.Effects.ApplySceneEffects(effects);
        // Runs before the first line, so that characters spawned here are on stage when it is
        // spoken.
        scene.stageSetup.ForEach(direction => Cast?.ProcessStageDirection(direction));
        if (scene.overlay is { type: "letter" } letter)
            box.ShowLetterOverlay(letter.text ?? "");
        else
            box.HideLetterOverlay();
        PlayCurrentDialog(box);
    }

    void SetBackground(string? key, DialogUI box)
    {
        // True just for a non-empty key whose room data can be loaded, which is why the key can be
        // passed on as not null below.
        var isRoom = IsRoomBackground(key);
        box.UseRoomBackground(isRoom);
        if (isRoom)
            Room?.ShowRoomBackgroundOnly(key!);
        else
            box.SetBackground(GetBackground(key));
    }

    /// <summary>
    /// Both indexes must point at an existing line; the callers check that first.
    /// </summary>
    void PlayCurrentDialog(DialogUI box)
    {
        var (scene, line) = (CurrentScene!, CurrentScene!.dialog[lineIndex]);
        Log.Info($"[StoryManager] PlayCurrentDialog: Scene {sceneIndex}/{currentEpisode!.scenes.Count} ({scene.sceneId}), "
            + $"Dialog {lineIndex}/{scene.dialog.Count}: {string.Concat(line.text?.Take(40) ?? [])}...");
        var (id, character) = (line.speaker ?? "", GetCharacter(line.speaker));
        // Comes before SetSpeaker, so a character who enters with this line can already be the
        // speaker.
        if (line.stage is { } direction)
            Cast?.ProcessStageDirection(direction);
        Cast?.SetSpeaker(id, Emotions.ExtractEmotionFromPortrait(line.portrait));
        CharacterVoiceManager.Instance.PlayVoiceFromPortrait(id, line.portrait ?? "");
        // A speaker missing from the characters file appears under the bare id, in white.
        var speaker =
            new Speaker(id, character?.displayName ?? id, character?.Color ?? SKColors.White, GetPortrait(line.portrait));
        // A wide window has the portraits beside the stage.
        Cast?.HideBehindPortrait(Screen.IsLandscape || speaker.Portrait is null ? null : id);
        box.SetDialog(speaker, line.text ?? "", line.IsVoiceOver);
        SoundCues.Play("SFX", line.sfx);
    }

    void ShowCliffhanger(CliffhangerData cliffhanger, DialogUI box)
    {
        Log.Info($"[StoryManager] Showing cliffhanger: {cliffhanger.text}");
        // The episode stays current until the box invokes this callback.
        box.ShowCliffhanger(cliffhanger.text, () => EndEpisode(watched: true), cliffhanger.isHappy);
    }

    /// <summary>
    /// The common end for watched, skipped and dialogless episodes. A second call finds no episode
    /// and does nothing.
    /// </summary>
    void EndEpisode(bool watched)
    {
        if (currentEpisode is not { episodeId: var id, unlocksRoom: var unlocked })
            return;
        // Recorded before any event, so listeners that look for the next episode no longer find
        // this one unseen.
        MarkEpisodeSeen(id);
        OnEpisodeReported.Raise(watched);
        // From here on the code uses just the copied id and room, since a listener of OnDialogEnd
        // may have put another episode into the field.
        currentEpisode = null;
        dialogUI.OrNull()?.Hide(keepDarkOverlay: !string.IsNullOrEmpty(unlocked));
        OnDialogEnd.Raise();
        OnEpisodeComplete.Raise(id);
        if (string.IsNullOrEmpty(unlocked))
            return;
        Log.Info($"[StoryManager] Episode '{id}' unlocks room: {unlocked}");
        OnEpisodeCompleteWithRoom.Raise(id, unlocked);
    }
}
