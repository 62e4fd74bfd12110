using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>A window of the story: warm paper in a golden rim, under a ribbon.</summary>
abstract class StoryPopup : QVWindow
{
    public static readonly EventTheme Theme = EventTheme.Dusk with { Ribbon = new(0xFF4FD0C8, 0xFF2B9AA0, 0xFF17606E) };

    /// <summary>A part of the paper that is set apart.</summary>
    public static readonly Plate Inset = new(0xFFF6DDBA, 0xFFF9E4C6) { Corner = 40, Rim = 0xFFEBC896, RimWidth = 3 };

    /// <summary>What a popup's picture stands on.</summary>
    protected static readonly FramedPanel Showcase = new(0xFF7A4FD0, 0xFFF58E8E) { Corner = 40, RimWidth = 7 };

    static readonly CardLook paper = new(0xFFFFFBF2, 0xFFFFEBD0, Theme.Ribbon);

    protected override bool AllowOnlyOneInstance => true;

    protected override double WinSeqOpenLength => 0.3;

    protected override double WinSeqCloseLength => 0.2;

    /// <summary>The paper, with the cross that closes the window.</summary>
    protected Node Sheet(string title, (float Width, float Height) size) => Card(title, size, look: paper);

    /// <summary>The paper with two blocks, which stand side by side in a wide window.</summary>
    protected (Node First, Node Second) Sheets(string title, float firstHeight, float secondHeight) =>
        PairCard(title, (EventCards.BlockWidth, firstHeight), (EventCards.BlockWidth, secondHeight), paper);
}
