/*
 * Gives the windows derived from it one timing, 0.3 seconds to open and 0.21 to close, and allows
 * one instance of each.
 */
namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>The motion that the collection's small windows share.</summary>
abstract class CollectionPopup : QVWindow
{
    public const double OpenSeconds = 0.3;
    public const double CloseSeconds = OpenSeconds * 0.7;

    protected override bool AllowOnlyOneInstance => true;

    protected override double WinSeqOpenLength => OpenSeconds;

    protected override double WinSeqCloseLength => CloseSeconds;
}
