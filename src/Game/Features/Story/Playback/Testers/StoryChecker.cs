/*
 * Runs each catalogue episode through three checks, of its trigger, its scenes and its stage
 * directions, and yields each fault as a sentence headed by the episode's id. The checks are lazy
 * iterators over what StoryManager and the packs hold at that moment, so the answer can change as
 * packs load, and enumerating it again repeats the work. A fault that recurs within one episode,
 * such as a speaker missing from ten lines, is reported once.
 */
using Kestrane.Game.Features.Story.Playback.Cast;
using Kestrane.Game.Features.Story.Playback.Episodes;
using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Features.Story.Playback.Testers;

/// <summary>Finds what an episode names and the packs do not have, and episodes that no player could reach.</summary>
public static class StoryChecker
{
    /// <summary>One sentence for each fault of the catalogue.</summary>
    public static IEnumerable<string> Check() =>
        from episode in StoryManager.Instance.Episodes
        from fault in CheckTrigger(episode).Concat(episode.scenes.SelectMany(CheckScene)).Concat(CheckStage(episode)).Distinct()
        select $"{episode.episodeId}: {fault}";

    static IEnumerable<string> CheckTrigger(EpisodeData episode)
    {
        if (episode.trigger is not (EpisodeData.RoomEnter or EpisodeData.TaskComplete))
            yield return $"nothing triggers '{episode.trigger}'";
        if (!StoryManager.IsRoomBackground(episode.trigger_room))
            yield return $"there is no room '{episode.trigger_room}'";
        // An order below 1 is not looked up among the room's tasks, so it yields nothing here.
        if (StoryManager.CheckTaskOrder(episode) is { } order)
            yield return order;
        // MarkAllRoomEpisodesAsSeen matches the background as well as the trigger room, so an
        // episode triggered in room A but set in B would be marked along with B's.
        if (episode.background != episode.trigger_room)
            yield return $"leaving '{episode.background}' would mark it as seen";
        if (episode.unlocksRoom is { Length: > 0 } next && !StoryAssetProvider.GetAllRoomIds().Contains(next))
            yield return $"it unlocks '{next}', which no pack holds";
        // Looks at all scenes but the last, the one place where a cliffhanger may stand.
        if (episode.scenes.SkipLast(1).Any(scene => scene.cliffhanger?.text is { Length: > 0 }))
            yield return "scenes follow its cliffhanger";
    }

    static IEnumerable<string> CheckScene(SceneData scene)
    {
        if (scene.dialog.Count == 0)
            yield return $"scene '{scene.sceneId}' has no lines";
        if (!StoryManager.IsRoomBackground(scene.background)
            && StoryAssetProvider.LoadBackgroundSprite(scene.background ?? "") is null)
            yield return $"there is no background '{scene.background}'";
        foreach (var line in scene.dialog)
        {
            if (StoryManager.Instance.GetCharacter(line.speaker) is null)
                yield return $"there is no speaker '{line.speaker}'";
            if (!line.IsVoiceOver && StoryManager.Instance.GetPortrait(line.portrait) is null)
                yield return $"there is no portrait '{line.portrait}'";
        }
    }

    static IEnumerable<string> CheckStage(EpisodeData episode)
    {
        var directions = episode.scenes.SelectMany(scene => scene.stageSetup).Concat(episode.Lines.Select(line => line.stage));
        foreach (var (action, id, position, _) in directions.OfType<StageDirection>())
        {
            if (action is not (StageDirection.Spawn or StageDirection.Despawn or StageDirection.Move or StageDirection.State))
                yield return $"there is no action '{action}'";
            // The pattern's 'or' binds before '&&', so the position is looked up for both spawn
            // and move, and not for other actions.
            if (action is StageDirection.Spawn or StageDirection.Move && CharacterPosition.BuiltIn(position) is null)
                yield return $"there is no position '{position}'";
            // One kind of sprites is enough; the other set is loaded only if there are no
            // isometric ones.
            if (id is null || (!IsometricCharacterSpriteSet.HasIsometricSprites(id) && CharacterSpriteSet.Load(id) is null))
                yield return $"there are no sprites of '{id}'";
        }
        var heroine = FinalCast.ComputeFinalCharacterStates(episode)
            .FirstOrDefault(left => left.characterId == CharacterSpriteController.Heroine);
        if (heroine is null)
            yield return "it leaves nobody in the room who carries the task button";
        else if (heroine.state == "angry")
            yield return "the heroine stays angry until the next episode";
    }
}
