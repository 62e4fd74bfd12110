using System.ComponentModel.DataAnnotations;
using System.Net.Sockets;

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
        [Range(0, 65535)] int port = 8431,
        Fault fault = Fault.None,
        string only = "",
        CancellationToken stop = default)
    {
        using var server = Open(folder, port);
        server.OnRequest = path =>
        {
            Console.WriteLine(path);
            return path.Contains(only) ? fault : Fault.None;
        };
        Console.WriteLine(
            $"Write \"ContentServer\": \"{server.Address}\" into the game's local-services.json. Ctrl+C ends this.");
        await Task.Delay(Timeout.Infinite, stop);
    }

    static FolderServer Open(string folder, int port)
    {
        if (!Directory.Exists(folder))
            throw new ValidationException($"There is no folder '{folder}'.");
        try
        {
            return new(folder, port);
        }
        catch (SocketException e)
        {
            throw new ValidationException($"Port {port} cannot be used: {e.Message}. --port chooses another one.");
        }
    }
}
