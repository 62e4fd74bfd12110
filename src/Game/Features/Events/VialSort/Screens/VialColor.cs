/*
 * Names the vial colours, numbered 0 to 7 by their order.
 */
namespace Kestrane.Game.Features.Events.VialSort.Screens;

public enum VialColor
{
    Red,
    Blue,
    Green,
    Yellow,
    Purple,
    Orange,
    Pink,
    Cyan,
}
