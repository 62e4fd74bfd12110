using System.Numerics;
using Kestrane.Game.Features.Story.Playback.Episodes;
using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>The pictures of somebody who stands in the room: emotions and steps from both sides, and frame animations.</summary>
public sealed class IsometricCharacterSpriteSet
{
    const float PortraitAspect = 9 / 16f;

    static readonly Vector2 spriteSize = new(230, 460);

    readonly string id;
    readonly Dictionary<string, Picture?> front;
    readonly Dictionary<string, Picture?> back;
    readonly Dictionary<string, Picture[]> animations = [];

    IsometricCharacterSpriteSet(string id)
    {
        this.id = id;
        front = Emotions.SupportedEmotions.ToDictionary(emotion => emotion, emotion => Sprite(id, emotion, "iso"));
        back = Emotions.SupportedEmotions.ToDictionary(emotion => emotion, emotion => Sprite(id, emotion, "iso_back"));
        StoryAssetProvider.FindCharacterAnimationFolders(id).ForEach(name => GetAnimationFrames(name));
    }

    /// <summary>How large the character is on stage.</summary>
    public Vector2 Size => spriteSize * GetCharacterScale(id) * GetAspectCompensation();

    public static bool HasIsometricSprites(string id) => Sprite(id, Emotions.Neutral, "iso") is not null;

    public static IsometricCharacterSpriteSet? Load(string id) => HasIsometricSprites(id) ? new(id) : null;

    /// <summary>A missing emotion shows as neutral, but the front never stands in for the back.</summary>
    public Picture? GetSprite(string emotion, CharacterDirection direction)
    {
        var view = direction is CharacterDirection.BackLeft or CharacterDirection.BackRight ? back : front;
        return view.GetValueOrDefault(emotion) ?? view[Emotions.Neutral];
    }

    /// <summary>Empty when there is no such animation.</summary>
    public Picture[] GetAnimationFrames(string name)
    {
        if (animations.GetValueOrDefault(name) is not [_, ..])
            animations[name] = StoryAssetProvider.LoadCharacterAnimationFrames($"{id}_{name}_anim");
        return animations[name];
    }

    static Picture? Sprite(string id, string emotion, string view) =>
        StoryAssetProvider.LoadCharacterSprite($"{id}_sprites_{view}", $"{id}_{emotion}_{view}");

    static float GetCharacterScale(string id) => id switch
    {
        "margaret" => 0.85f,
        "victoria" => 0.95f,
        "james" or "thomas" => 1.05f,
        _ => 1,
    };

    // A wide window shows the same portrait view, with sky at its sides.
    static float GetAspectCompensation() =>
        Screen.IsLandscape ? 1 : MathF.Sqrt(Math.Min(1, PortraitAspect * Screen.Height / Screen.Width));
}
