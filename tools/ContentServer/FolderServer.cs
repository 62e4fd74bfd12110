using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Kestrane.ContentServer;

/// <summary>
/// Serves the files of one folder by their names, whatever path stands before them, so "/mirror/" can play a mirror. It speaks
/// HTTP by hand, because a library would not break off an answer on request.
/// </summary>
public sealed class FolderServer : IDisposable
{
    const int SlowSteps = 30;

    readonly string folder;
    readonly TcpListener listener;
    readonly CancellationTokenSource stop = new();

    /// <param name="folder">What is served.</param>
    /// <param name="port">0 for any free one.</param>
    public FolderServer(string folder, int port = 0)
    {
        this.folder = folder;
        listener = new(IPAddress.Loopback, port);
        listener.Start();
        Address = $"http://{listener.LocalEndpoint}/";
        Task.Run(Listen);
    }

    public string Address { get; }

    /// <summary>Hears the path of every request, on any thread, and says how it is answered.</summary>
    public Func<string, Fault> OnRequest { get; set; } = _ => Fault.None;

    public void Dispose()
    {
        stop.Cancel();
        listener.Dispose();
    }

    async Task Listen()
    {
        while (true)
            _ = Serve(await listener.AcceptTcpClientAsync(stop.Token));
    }

    async Task Serve(TcpClient client)
    {
        using var connection = client;
        using var reader = new StreamReader(client.GetStream());
        var path = (await reader.ReadLineAsync(stop.Token))?.Split(' ').ElementAtOrDefault(1) ?? "";
        while (await reader.ReadLineAsync(stop.Token) is { Length: > 0 })
            continue;
        await Answer(client.GetStream(), Path.Combine(folder, Path.GetFileName(path.Split('?')[0])), OnRequest(path));
    }

    async Task Answer(Stream stream, string file, Fault fault)
    {
        if (fault == Fault.Silent)
            await Task.Delay(Timeout.Infinite, stop.Token);
        var (status, body) = fault == Fault.Unavailable ? ("503 Service Unavailable", [])
            : fault == Fault.NotFound || !File.Exists(file) ? ("404 Not Found", [])
            : ("200 OK", await File.ReadAllBytesAsync(file, stop.Token));
        var head =
            $"HTTP/1.1 {status}\r\nDate: {DateTime.UtcNow:R}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n";
        await stream.WriteAsync(Encoding.ASCII.GetBytes(head), stop.Token);
        var sent = fault == Fault.Half ? body[..(body.Length / 2)] : body;
        foreach (var piece in sent.Chunk(sent.Length / (fault == Fault.Slow ? SlowSteps : 1) + 1))
        {
            await stream.WriteAsync(piece, stop.Token);
            if (fault == Fault.Slow)
                await Task.Delay(100, stop.Token);
        }
    }
}
