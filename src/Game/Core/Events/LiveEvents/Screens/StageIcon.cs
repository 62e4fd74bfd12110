/*
 * Draws one stage as a child of the strip's marker, once, when the component is created. The init
 * properties, set by `StageStrip`, choose the colours through `Disc` and `Tag`, and `OnCreated`
 * lays out the parts from them. Nothing is redrawn later, so a change of stage needs a new icon;
 * `Celebrate` only animates this one.
 */
using SkiaSharp;

namespace Kestrane.Game.Core.Events.LiveEvents.Screens;

/// <summary>One stage of a <see cref="StageStrip"/>: its reward on a disc, and below a tick or its caption.</summary>
sealed class StageIcon(EventTheme theme) : Component
{
    /// <summary>
    /// Longest caption, in characters, that gets the narrow tag: "100" fits, "1000" takes the wide
    /// one.
    /// </summary>
    const int LongestNumber = 3;

    static readonly SKColor gold = 0xFFFFCB45;

    public required Picture? Picture { get; init; }

    public required string Caption { get; init; }

    public required bool IsCompleted { get; init; }

    public required bool IsCurrent { get; init; }

    public required bool IsGrandPrize { get; init; }

    /// <summary>The colour behind its caption while it is still to come.</summary>
    public required SKColor LockedTag { get; init; }

    /// <summary>
    /// The order matters: current wins over completed, and the grand prize's gold rim counts only
    /// for a stage still to come.
    /// </summary>
    Plate Disc =>
        IsCurrent ? new(theme.Skin.Top, theme.Skin.Foot) { Rim = gold, RimWidth = 10 }
        : IsCompleted ? new(Skin.Green.Foot, Skin.Green.Lip) { Rim = Skin.Green.Top, RimWidth = 6 }
        : new(theme.Skin.Foot, theme.Skin.Lip) { Rim = IsGrandPrize ? gold : theme.Skin.Top, RimWidth = 6 };

    Plate Tag =>
        IsCurrent
            ? Plate.Round(Skin.Gold) with { Rim = Palette.White }
            : Plate.Flat(LockedTag) with { Rim = theme.Skin.Top };

    /// <summary>Draws the eye to a stage that has just been completed or reached.</summary>
    public void Celebrate(double delay) =>
        Node.After(delay, () =>
        {
            Node.PunchScale(0.16f, 0.4, elasticity: 0.4f);
            Node.Burst(IsCompleted ? Skin.Green.Top : gold, 240);
        });

    protected override void OnCreated()
    {
        var size = IsCurrent ? 138 : 116;
        if (IsCurrent)
            Node.Sunburst(Middle(up: 12), 230, gold);

        Node.Plate(Disc with { Corner = 0.5f, Shadow = 6 }, Middle(up: 12), (size, size));
        // The picture scales with the disc: 110.4 on the current one, 92.8 on others.
        var reward = Node.Icon(Picture, Middle(up: 16), size * 0.8f).Node;
        if (IsCurrent)
            reward.Pulse(1.08f);

        // A completed stage ends here, so even the grand prize then has neither caption nor crown.
        if (IsCompleted)
        {
            Node.Tick(Bottom(13), 54);
            return;
        }

        var isShort = Caption.Length <= LongestNumber;
        Node.Plate(Tag with { RimWidth = 3 }, Bottom(6), (isShort ? 68 : 156, 46)).Node
            .Text(Caption, Fill(), isShort ? 36 : 31, IsCurrent ? Palette.Umber : Palette.White);
        if (IsGrandPrize)
            Node.Picture("Icons/Crown", Middle(-42, 60), 58).Node.Rotation = 28;
    }
}
