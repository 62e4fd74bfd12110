/*
 * Accepts input events and steps, but both methods do nothing.
 */
namespace Kestrane.Engine.Interaction;

static class Pointers
{
    public static void Queue(in InputEvent input)
    {
    }

    public static void Step()
    {
    }
}
