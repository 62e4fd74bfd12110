namespace Kestrane.Engine.Motion;

static class Tweens
{
    public static void Step()
    {
    }
}
