/*
 * Keeps the characters who are on stage, by id, and moves them between two containers, one for
 * episodes and one for the room. Episodes steer it through ProcessStageDirection, which sends each
 * direction to a spawn, despawn, move or state method. Newcomers pass through Enter, which refuses
 * an id that is already present, builds the node in the active container and arranges the room
 * again. Isometric characters are also stored when they enter, leave or change emotion, so the
 * room can bring them back. OnCreated must run first, as it makes the containers.
 */
using Kestrane.Game.Features.Story.Playback.Episodes;
using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>Puts the story's characters on stage: as episodes direct them, and in the room between episodes.</summary>
/// <param name="room">Null where there is no room screen.</param>
public sealed partial class CharacterSpriteController(IRoomScreen? room) : Component
{
    /// <summary>Somebody in the middle turns to those who stand further than this to one side.</summary>
    const float Aside = 50;

    static readonly PerGame<CharacterSpriteController?> instance = new(() => null);

    /// <summary>
    /// Somebody who fades out through DespawnCharacter stays in here until the fade ends, which
    /// keeps the id taken.
    /// </summary>
    readonly OrderedDictionary<string, CharacterSpriteInstance> activeCharacters = [];
    readonly Dictionary<string, IsometricCharacterSpriteSet> isoSpriteSets = [];
    /// <summary>
    /// Both containers are null until OnCreated, so nobody can enter before that.
    /// </summary>
    Node storyContainer = null!;
    Node roomContainer = null!;

    /// <summary>Null outside the story's scene.</summary>
    public static CharacterSpriteController? Instance => instance.Value.OrNull();

    /// <summary>Marks of the scene's own, which go before the built-in ones.</summary>
    public List<CharacterPosition> Positions { get; } = [];

    /// <summary>Applies to those who enter from then on.</summary>
    public CharacterMotion Motion { get; set; } = new();

    /// <summary>
    /// A live view of the dictionary: adding or removing a character while looping over it would
    /// break the loop.
    /// </summary>
    public IEnumerable<CharacterSpriteInstance> Characters => activeCharacters.Values;

    Node ActiveContainer => UsingRoomContainer ? roomContainer : storyContainer;

    /// <summary>Null for somebody who is not on stage.</summary>
    public CharacterSpriteInstance? this[string id] => activeCharacters.GetValueOrDefault(id);

    /// <summary>
    /// Null for an unknown id. MoveCharacter then does nothing, while Enter falls back to Nowhere.
    /// </summary>
    public CharacterPosition? GetPosition(string? id) =>
        Positions.Find(own => own.PositionId == id) ?? CharacterPosition.BuiltIn(id);

    public void ProcessStageDirection(StageDirection direction)
    {
        // A direction without a character id is dropped here, whatever its action.
        if (direction is not (var action, { } id, var position, var state))
            return;
        switch (action)
        {
            // The guarded cases must stand before the plain ones: isometric pictures are preferred
            // where they exist, and the state text means an emotion for an isometric character but
            // a state for a flat one. An unknown action matches no case and is ignored.
            case StageDirection.Spawn when HasIsometricSprites(id):
                SpawnIsometricCharacter(id, position, state);
                break;
            case StageDirection.Spawn:
                SpawnCharacter(id, position, state ?? CharacterSpriteInstance.Idle);
                break;
            case StageDirection.Despawn:
                DespawnCharacter(id);
                break;
            case StageDirection.Move:
                MoveCharacter(id, position);
                break;
            case StageDirection.State when this[id] is IsometricCharacter:
                SetCharacterEmotion(id, state);
                break;
            case StageDirection.State:
                SetCharacterState(id, state ?? "");
                break;
        }
    }

    public void SpawnCharacter(string id, string? positionId, string state)
    {
        if (CharacterSpriteSet.Load(id) is { } sprites)
            Enter(id, positionId, (node, position) => new FlatCharacter(node, id, sprites, position) { Motion = Motion })?.SetState(state);
        else
            Log.Error($"[CharacterSprite] No sprite set found for {id}");
    }

    public void SpawnIsometricCharacter(string id, string? positionId, string? emotion)
    {
        // True means that sprites were found, so a repeated spawn saves again but logs no missing
        // set.
        if (TrySpawnIsometric(id, positionId, emotion))
            SaveCharacterStates();
        else
            Log.Error($"[CharacterSprite] No isometric sprite set found for {id}");
    }

    /// <summary>While it fades it still counts as on stage, and cannot be spawned again.</summary>
    public void DespawnCharacter(string id, bool instant = false)
    {
        // Also ends the call that comes back after a fade if the stage was cleared meanwhile.
        if (this[id] is not { } character)
            return;
        if (id == Heroine)
            RemovePlayButton();
        if (!instant)
        {
            // Comes back here after the fade with instant set, and only that second call removes
            // the character.
            character.FadeOut(() => DespawnCharacter(id, instant: true));
            return;
        }
        character.Node.Destroy();
        activeCharacters.Remove(id);
        // Saved after the removal, otherwise the stored cast would still hold the one who left.
        SaveCharacterStates();
    }

    public void MoveCharacter(string id, string? positionId, Action? onComplete = null)
    {
        // With an unknown mark, or nobody of this id on stage, onComplete is not called, so a
        // caller must not wait for it blindly.
        if (GetPosition(positionId) is not { } target)
            return;
        this[id]?.WalkTo(target, () =>
        {
            // Walkers are left out when the room is arranged, so it is arranged again at the end
            // of the walk.
            RefreshRoomSafePositions();
            onComplete?.Invoke();
        });
    }

    public void SetCharacterState(string id, string state) => this[id]?.SetState(state);

    public void SetCharacterEmotion(string id, string? emotion)
    {
        if (Isometric(id) is not { } character)
            return;
        character.SetEmotion(emotion);
        SaveCharacterStates();
    }

    public void SetCharacterDirection(string id, CharacterDirection direction) => Isometric(id)?.SetDirection(direction);

    /// <summary>Sets one character talking, with an emotion if it has pictures for it, and the others idle.</summary>
    public void SetSpeaker(string id, string emotion)
    {
        // Comes before the new speaker is set. In the other order the speaker would be turned idle
        // at once.
        foreach (var other in Characters.Where(other => other.CurrentState == CharacterSpriteInstance.Talk))
            other.SetState(CharacterSpriteInstance.Idle);
        SetCharacterState(id, CharacterSpriteInstance.Talk);
        // Checked here because SetCharacterEmotion logs a warning for a flat character.
        if (this[id] is IsometricCharacter)
            SetCharacterEmotion(id, emotion);
    }

    /// <summary>Takes one character out of sight, and brings back the one before; null for nobody.</summary>
    public void HideBehindPortrait(string? id)
    {
        // Those who are leaving are skipped, so that nobody who is fading out is made visible
        // again. With null no id matches, and the others all show.
        foreach (var character in Characters.Where(character => !character.IsLeaving))
            character.IsVisible = character.CharacterId != id;
    }

    public void PlayAnimation(string id, string name)
    {
        // Null, for somebody absent or flat, is not false, so the warning concerns only an
        // isometric character who lacks the animation.
        if (Isometric(id)?.PlayAnimation(name) == false)
            Log.Warning($"[CharacterSprite] No animation '{name}' found for {id}");
    }

    /// <summary>Empties the stage for others, while the old cast fades from sight. The stored cast stays as it is.</summary>
    public void ClearAllCharacters(bool instant = false)
    {
        RemovePlayButton();
        foreach (var character in Characters)
        {
            if (instant)
                character.Node.Destroy();
            else
                FadeAway(character.Node);
        }
        // Emptied at once, though the old nodes may still be fading, so the same ids can enter
        // right away. Nothing is saved here, because LoadPersistedCharacters clears the stage
        // before it reads the stored cast.
        activeCharacters.Clear();
    }

    protected override void OnCreated()
    {
        instance.Value = this;
        // Both containers have the same size and anchor, so a mark means the same place in either
        // and UseContainer can reuse it.
        storyContainer = Node.Part("StoryCharacters", Bottom(), (1080, 1920));
        roomContainer = Node.Part("RoomCharacters", Bottom(), (1080, 1920));
        StoryAssetProvider.ListenForPacks(OnStoryPackLoaded, this);
    }

    /// <summary>
    /// The group lets touches through, so a fading node does not catch taps meant for what lies
    /// behind it.
    /// </summary>
    static void FadeAway(Node node) => node.Add(new FadeGroup { BlocksTouches = false }).FadeTo(0, 0.3).Then(node.Destroy);

    bool HasIsometricSprites(string id) =>
        isoSpriteSets.ContainsKey(id) || IsometricCharacterSpriteSet.HasIsometricSprites(id);

    // A miss is not remembered, since the pack may still come.
    IsometricCharacterSpriteSet? GetOrLoadIsometricSpriteSet(string id)
    {
        if (isoSpriteSets.TryGetValue(id, out var known))
            return known;
        if (IsometricCharacterSpriteSet.Load(id) is { } loaded)
            return isoSpriteSets[id] = loaded;
        Log.Warning($"[CharacterSprite] Could not load isometric sprites for {id} from {id}_sprites_iso");
        return null;
    }

    /// <summary>
    /// Null for somebody absent as well as for a flat character, but only the flat one is worth a
    /// warning.
    /// </summary>
    IsometricCharacter? Isometric(string id)
    {
        if (this[id] is FlatCharacter)
            Log.Warning($"[CharacterSprite] {id} is not an isometric character");
        return this[id] as IsometricCharacter;
    }

    /// <summary>
    /// False only when the sprites are missing. A refused duplicate still returns true, so a caller
    /// cannot tell from this that somebody entered.
    /// </summary>
    bool TrySpawnIsometric(string id, string? positionId, string? emotion)
    {
        if (GetOrLoadIsometricSpriteSet(id) is not { } sprites)
            return false;
        // Found before Enter, while the newcomer is not yet among the characters, so that only the
        // others count.
        var direction = FacingAt(positionId);
        var character = Enter(id, positionId, (node, position) => new IsometricCharacter(node, id, sprites, position) { Motion = Motion });
        character?.SetDirection(direction);
        character?.SetEmotion(emotion);
        return true;
    }

    /// <summary>
    /// Applies to the center alone. With somebody at "left" (-260) and nobody beyond 50, the
    /// newcomer turns left. Add somebody at "right" (220) and the usual direction of the mark
    /// holds.
    /// </summary>
    CharacterDirection FacingAt(string? positionId)
    {
        var others = Characters.Select(other => other.CurrentPosition.AnchoredPosition.X).ToList();
        return positionId == CharacterPosition.Center && others.Exists(x => x < -Aside) && !others.Exists(x => x > Aside)
            ? CharacterDirection.FrontLeft
            : CharacterPosition.GetDirectionForPosition(positionId);
    }

    T? Enter<T>(string id, string? positionId, Func<Node, CharacterPosition, T> create)
        where T : CharacterSpriteInstance
    {
        if (activeCharacters.ContainsKey(id))
        {
            Log.Warning($"[CharacterSprite] Character {id} already spawned");
            return null;
        }
        var position = GetPosition(positionId);
        if (position is null)
            Log.Warning($"[CharacterSprite] Position {positionId} not found, using center");
        var node = new Node($"Character_{id}", ActiveContainer);
        // An unknown mark does not stop the entrance: Nowhere stands in at (0, 0), the middle of
        // the stage's lower edge.
        var character = node.Add(create(node, position ?? CharacterPosition.Nowhere));
        // Registered before the room is arranged, since the arrangement goes through Characters
        // and would miss the newcomer.
        activeCharacters[id] = character;
        RefreshRoomSafePositions();
        return character;
    }
}
