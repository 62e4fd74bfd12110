using System.Numerics;

namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>A named mark for a character's feet, measured from the middle of the stage's lower edge.</summary>
public sealed record CharacterPosition(string PositionId, Vector2 AnchoredPosition)
{
    public const string Center = "center";

    /// <summary>Where somebody ends up whose position does not exist.</summary>
    public static readonly CharacterPosition Nowhere = new(Center, Vector2.Zero);

    static readonly CharacterPosition[] builtIn =
    [
        new(Center, new(-20, 410)),
        new("left", new(-260, 410)),
        new("far_left", new(-360, 410)),
        new("door", new(-300, 480)),
        new("back", new(-20, 530)),
        new("right", new(220, 410)),
        new("far_right", new(320, 410)),
        new("stairs", new(260, 480)),
    ];

    public static CharacterPosition? BuiltIn(string? id) => Array.Find(builtIn, position => position.PositionId == id);

    public static CharacterDirection GetDirectionForPosition(string? id) => id switch
    {
        "right" or "far_right" or "stairs" => CharacterDirection.FrontLeft,
        "back" => CharacterDirection.BackLeft,
        _ => CharacterDirection.FrontRight,
    };
}
