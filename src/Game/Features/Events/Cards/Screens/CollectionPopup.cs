namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>The motion that the collection's small windows share.</summary>
abstract class CollectionPopup : QVWindow
{
    const double AnimationDuration = 0.3;

    protected override bool AllowOnlyOneInstance => true;

    protected override double WinSeqOpenLength => AnimationDuration;

    protected override double WinSeqCloseLength => AnimationDuration * 0.7;
}
