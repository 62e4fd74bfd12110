namespace Kestrane.Game.Features.Story.Playback.Episodes;

/// <summary>What somebody says.</summary>
public sealed record DialogLine
{
    public string? speaker;

    /// <summary>A prefix and an expression, such as "james_sad".</summary>
    public string? portrait;

    public string? text;

    /// <summary>"voiceover" for the narrator.</summary>
    public string? style;

    public string? sfx;
    public StageDirection? stage;

    internal bool IsVoiceOver => "voiceover".Equals(style, StringComparison.OrdinalIgnoreCase);
}
