using System.Net;
using System.Runtime.CompilerServices;

namespace Kestrane.Testing;

/// <summary>Tests call servers on their own machine, which a developer's proxy cannot reach.</summary>
static class DirectCalls
{
    [ModuleInitializer]
    internal static void PassProxies() => HttpClient.DefaultProxy = new WebProxy();
}
