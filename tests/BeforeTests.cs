using System.Net;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Kestrane.Testing;

static class BeforeTests
{
    [ModuleInitializer]
    internal static void Prepare()
    {
        // Tests call servers on their own machine, which a developer's proxy cannot reach.
        HttpClient.DefaultProxy = new WebProxy();

        // Some draw without a game, perhaps just when another test starts the first one.
        SKGraphics.Init();
    }
}
