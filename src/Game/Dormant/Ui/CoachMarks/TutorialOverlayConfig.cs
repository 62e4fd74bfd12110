/*
 * Holds optional settings for the look of coach marks, which can be layered: Over fills what one
 * config leaves open from another.
 */
using SkiaSharp;

namespace Kestrane.Game.Dormant.Ui.CoachMarks;

/// <summary>How coach marks look; what is null keeps its default. Pictures are resources below "Coachmarks/".</summary>
public sealed record TutorialOverlayConfig
{
    public string? ArrowUpSpriteName { get; init; }

    public string? ArrowDownSpriteName { get; init; }

    public string? InlineTextBackdropSpriteName { get; init; }

    public SKColor? InlineTextColor { get; init; }

    public SKRect? InlineTextMargin { get; init; }

    public float? InlineTextOutlineWidth { get; init; }

    public float? ArrowWidth { get; init; }

    public float? ArrowHeight { get; init; }

    /// <summary>
    /// Returns a new config and changes neither input. With an ArrowWidth of 300 over a config with
    /// width 200 and height 250, the result is 300 by 250.
    /// </summary>
    internal TutorialOverlayConfig Over(TutorialOverlayConfig below) => new()
    {
        ArrowUpSpriteName = Either(ArrowUpSpriteName, below.ArrowUpSpriteName),
        ArrowDownSpriteName = Either(ArrowDownSpriteName, below.ArrowDownSpriteName),
        InlineTextBackdropSpriteName = Either(InlineTextBackdropSpriteName, below.InlineTextBackdropSpriteName),
        InlineTextColor = InlineTextColor ?? below.InlineTextColor,
        InlineTextMargin = InlineTextMargin ?? below.InlineTextMargin,
        InlineTextOutlineWidth = InlineTextOutlineWidth ?? below.InlineTextOutlineWidth,
        ArrowWidth = ArrowWidth ?? below.ArrowWidth,
        ArrowHeight = ArrowHeight ?? below.ArrowHeight,
    };

    /// <summary>
    /// An empty name counts as not set, like null, so a config cannot remove a picture name that
    /// the one below supplies.
    /// </summary>
    static string? Either(string? name, string? otherwise) => string.IsNullOrEmpty(name) ? otherwise : name;
}
