using System.Numerics;
using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>The pictures of a flat character: one for each state, of which only the idle one must exist.</summary>
public sealed record CharacterSpriteSet(Picture Idle, Picture? Walk, Picture? Talk, Picture? Sit)
{
    public static readonly Vector2 SpriteSize = new(300, 500);

    /// <summary>Null when there is not even a neutral portrait to stand in for the idle picture.</summary>
    public static CharacterSpriteSet? Load(string id)
    {
        var folder = StoryManager.Instance.GetCharacter(id)?.portraitFolder;
        var idle = Sprite("idle")
            ?? (folder is null ? null : StoryAssetProvider.LoadCharacterSprite(folder, $"{folder}_neutral"));
        return idle is null ? null : new(idle, Sprite("walk"), Sprite("talk"), Sprite("sit"));

        Picture? Sprite(string state) => StoryAssetProvider.LoadCharacterSprite($"{id}_sprites", $"{id}_{state}");
    }
}
