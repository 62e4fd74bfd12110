/*
 * Replays an episode's stage directions on a dictionary instead of the stage. Every scene
 * contributes its setup first, then each line its own direction followed by the emotion of its
 * speaker's portrait. Each step rewrites the character's single entry, so what remains is one
 * complete spawn per character.
 */
namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>Works out who stands where when an episode is over, for players who skip it.</summary>
static class FinalCast
{
    /// <summary>One spawn for everybody who is left on stage.</summary>
    public static IEnumerable<StageDirection> ComputeFinalCharacterStates(EpisodeData episode)
    {
        var cast = new OrderedDictionary<string, StageDirection>();
        foreach (var scene in episode.scenes)
        {
            scene.stageSetup.ForEach(direction => ApplyDirectionToState(direction, cast));
            foreach (var line in scene.dialog)
            {
                ApplyDirectionToState(line.stage, cast);
                var emotion = Emotions.ExtractEmotionFromPortrait(line.portrait);
                // A line without a portrait counts as neutral. Speakers who are not on stage are
                // dropped, since a state needs an entry to change.
                ApplyDirectionToState(new(StageDirection.State, line.speaker, state: emotion), cast);
            }
        }
        return cast.Values;
    }

    static void ApplyDirectionToState(StageDirection? direction, OrderedDictionary<string, StageDirection> cast)
    {
        if (direction is not { characterId: { Length: > 0 } id })
            return;
        var present = cast.GetValueOrDefault(id);
        switch (direction.action)
        {
            case StageDirection.Spawn:
                // A bare spawn is stored as "center" and neutral; a later move to "left" keeps
                // neutral, and "james_sad" then changes just the state.
                cast[id] =
                    direction with { position = direction.position ?? "center", state = direction.state ?? Emotions.Neutral };
                break;
            case StageDirection.Despawn:
                cast.Remove(id);
                break;
            case StageDirection.Move when present is not null:
                cast[id] = present with { position = direction.position ?? present.position };
                break;
            case StageDirection.State when present is not null:
                cast[id] = present with { state = direction.state ?? present.state };
                break;
        }
    }
}
