namespace Kestrane.ContentServer;

static class Commands
{
    /// <summary>Serves a folder of bundles on the loopback address.</summary>
    /// <param name="folder">What is served.</param>
    /// <param name="port">Where it listens.</param>
    /// <param name="fault">None, Unavailable, NotFound, Slow, Half or Silent.</param>
    /// <param name="only">Limits the fault to paths that contain this text.</param>
    /// <param name="stop">Ends it.</param>
    public static async Task Serve(
        string folder = "artifacts/content",
        int port = 8431,
        Fault fault = Fault.None,
        string only = "",
        CancellationToken stop = default)
    {
        using var server = new FolderServer(folder, port)
        {
            OnRequest = path =>
            {
                Console.WriteLine(path);
                return path.Contains(only) ? fault : Fault.None;
            },
        };
        Console.WriteLine(
            $"Write \"ContentServer\": \"{server.Address}\" into the game's local-services.json. Ctrl+C ends this.");
        await Task.Delay(Timeout.Infinite, stop);
    }
}
