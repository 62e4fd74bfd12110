using System.Numerics;
using Kestrane.Game.Features.Story.Playback.Packs;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>
/// A portrait that blinks, and moves its mouth while it talks. Both are small pictures laid over the face, named after the
/// portrait; one that has none keeps still.
/// </summary>
sealed class LivePortrait : Component
{
    public const float Aspect = 760 / 1040f;

    const double BlinkSeconds = 0.13, SecondsBetweenBlinks = 3.1, SyllableSeconds = 0.11;

    // Where the painter cuts the small pictures from the portrait, as shares of it from the lower left.
    static readonly Vector2 faceLow = new(220 / 760f, 440 / 1040f), faceHigh = new(560 / 760f, 720 / 1040f);

    Image body = null!, eyes = null!, mouth = null!;

    // Ambient time stands still while the player is away; the eyes must not stay shut then.
    double lastUpdate;

    public bool IsTalking { get; set; }

    public Picture? Picture
    {
        get => body.Picture;
        set => (body.Picture, eyes.Picture, mouth.Picture) = (value, Overlay(value, "blink"), Overlay(value, "talk"));
    }

    protected override void OnCreated() =>
        (body, eyes, mouth) = (Layer("Body", Vector2.Zero, Vector2.One), Layer("Eyes", faceLow, faceHigh),
            Layer("Mouth", faceLow, faceHigh));

    protected override void OnUpdate()
    {
        var isBlinking = Time.Ambient % SecondsBetweenBlinks < BlinkSeconds && Time.Ambient > lastUpdate;
        eyes.Enabled = eyes.Picture is not null && isBlinking;
        mouth.Enabled = mouth.Picture is not null && IsTalking && (int)(Time.Now / SyllableSeconds) % 2 == 0;
        lastUpdate = Time.Ambient;
    }

    static Picture? Overlay(Picture? portrait, string gesture) =>
        portrait is null ? null : StoryAssetProvider.LoadCharacterSprite(null, $"{portrait.Name}_{gesture}");

    Image Layer(string name, Vector2 low, Vector2 high)
    {
        var layer = Node.Part(name, Fill());
        (layer.AnchorMin, layer.AnchorMax) = (low, high);
        return layer.Add(new Image { CatchesTouches = false, Enabled = high == Vector2.One });
    }
}
