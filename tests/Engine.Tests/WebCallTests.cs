/*
 * Checks WebCall against a listener on this machine that answers with prepared bytes, and against
 * a file. In the first test Serve runs beside the request: it collects what is asked, writes the
 * answer and closes the connection. In the second, the stage's frames drive a routine that yields
 * the request and then takes its text.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Kestrane.Engine.Net;

namespace Kestrane.Engine.Tests;

public class WebCallTests
{
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nX-Mood: calm\r\nContent-Length: 5\r\n\r\nhello", WebResult.Success, 200, "hello")]
    [InlineData("HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\ngone", WebResult.ProtocolError, 404, "gone")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\nhel", WebResult.DataProcessingError, 200, "")]
    [InlineData("", WebResult.ConnectionError, 0, "")]
    public async Task Each_kind_of_response_has_its_own_result(string answer, WebResult result, int status, string text)
    {
        // Port 0 lets the system pick a free one, which LocalEndpoint gives once the listener has
        // started.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var serving = Serve();
        using var request = WebCall.Post($"http://{listener.LocalEndpoint}/", "ping", headers: ("X-Key", "7"));
        // The polling runs on another thread, so that both sides can be awaited together, and
        // gives up after 5 seconds.
        await Task.WhenAll(serving, Task.Run(() => SpinWait.SpinUntil(() => request.IsOver, 5000)));

        Assert.Equal((result, status, text), (request.Result, request.StatusCode, request.Text));
        Assert.Contains("X-Key: 7", await serving);
        Assert.Equal(answer.Contains("X-Mood") ? "calm" : null, request.Header("X-Mood"));

        async Task<string> Serve()
        {
            using var client = await listener.AcceptTcpClientAsync().WaitAsync(TimeSpan.FromSeconds(30));
            var buffer = new byte[4096];
            var asked = "";
            // A request may arrive in several pieces, so reading goes on until its body, "ping",
            // has come.
            while (!asked.EndsWith("ping"))
                asked += Encoding.UTF8.GetString(buffer, 0, await client.GetStream().ReadAsync(buffer));
            // Returning disposes the client and closes the connection. A promised length of 50
            // with 3 bytes sent is thus cut short, and an empty answer leaves no status at all.
            await client.GetStream().WriteAsync(Encoding.UTF8.GetBytes(answer));
            return asked;
        }
    }

    [Fact]
    public void A_routine_waits_for_a_file()
    {
        using var stage = Stage.Start();
        var path = Path.Combine(stage.DataFolder, "note.txt");
        File.WriteAllText(path, "hello");
        var text = "";
        new Node().Add<Reader>().Run(Read());
        // The routine moves on only as frames are played, so the condition itself plays them,
        // until the text is there, the game has quit or 5 seconds are over.
        SpinWait.SpinUntil(() => stage.Frames().Game.HasQuit || text != "", 5000);
        Assert.Equal("hello", text);

        IEnumerator<object?> Read()
        {
            using var request = WebCall.Get(new Uri(path).AbsoluteUri);
            yield return request;
            text = request.Text;
        }
    }

    sealed class Reader : Component;
}
