using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>The name box of one speaker. A side that has no picture takes that of the other.</summary>
public sealed record SpeakerNameBoxStyle(string SpeakerId, Plate? Left, Plate? Right = null)
{
    public static readonly SpeakerNameBoxStyle Default = Colored("", Skin.Violet.Foot);

    public static SpeakerNameBoxStyle Colored(string speakerId, SKColor color)
    {
        var skin = new Skin(color.Mix(Palette.White, 0.15f), color, color.Mix(Palette.Night, 0.45f));
        return new(speakerId, Plate.Face(skin) with { LipHeight = 10 });
    }

    public Plate GetSpeakerNameBoxSprite(bool isRight) => (isRight ? Right ?? Left : Left ?? Right) ?? Default.Left!;
}
