using System.Net;
using System.Net.Http.Headers;
using System.Text;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Net;

/// <summary>How a <see cref="WebCall"/> stands.</summary>
public enum WebResult
{
    /// <summary>Not over yet.</summary>
    InProgress,

    /// <summary>The answer is there.</summary>
    Success,

    /// <summary>No answer: no connection, no such host, too slow, or aborted.</summary>
    ConnectionError,

    /// <summary>The server answered that it will not.</summary>
    ProtocolError,

    /// <summary>The answer began and could not be read to its end.</summary>
    DataProcessingError,
}

/// <summary>
/// A request to a server or for a local file. A routine waits for it with <c>yield return</c>; with <c>using</c> it is
/// aborted when the routine ends early.
/// </summary>
public sealed class WebCall : IWait, IDisposable
{
    static readonly HttpClient client = new(new SocketsHttpHandler { AutomaticDecompression = DecompressionMethods.All })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    readonly CancellationTokenSource abort = new();
    readonly Task work;
    long received;
    long expected;

    WebCall(HttpRequestMessage message, TimeSpan? timeout)
    {
        abort.CancelAfter(timeout ?? Timeout.InfiniteTimeSpan);
        work = Task.Run(() => Run(message));
    }

    /// <summary>How it stands.</summary>
    public WebResult Result { get; private set; }

    /// <summary>The server's status code; 0 before there is one and for files.</summary>
    public int StatusCode { get; private set; }

    /// <summary>What went wrong, in words.</summary>
    public string Error { get; private set; } = "";

    /// <summary>The answer.</summary>
    public byte[] Bytes { get; private set; } = [];

    /// <summary>The answer as text.</summary>
    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>How many bytes have arrived.</summary>
    public long Received => Interlocked.Read(ref received);

    /// <summary>From 0 to 1; 0 until the end where the server does not tell the length.</summary>
    public float Progress => Result == WebResult.Success ? 1 : expected > 0 ? Math.Min(1, (float)Received / expected) : 0;

    /// <inheritdoc/>
    public bool IsOver => work.IsCompleted;

    /// <summary>Ends when it is over, and never fails.</summary>
    public Task Completion => work;

    HttpResponseHeaders? AnswerHeaders { get; set; }

    HttpContentHeaders? ContentHeaders { get; set; }

    /// <summary>Asks for what stands at an address: http, https or file.</summary>
    public static WebCall Get(string address, TimeSpan? timeout = null, params ReadOnlySpan<(string Name, string Value)> headers) =>
        new(Message(HttpMethod.Get, address, headers), timeout);

    /// <summary>Sends a text.</summary>
    public static WebCall Post(
        string address,
        string body,
        string contentType = "application/json",
        TimeSpan? timeout = null,
        params ReadOnlySpan<(string Name, string Value)> headers)
    {
        var message = Message(HttpMethod.Post, address, headers);
        message.Content = new StringContent(body, Encoding.UTF8, contentType);
        return new(message, timeout);
    }

    /// <summary>A header of the answer, or none.</summary>
    public string? Header(string name) =>
        AnswerHeaders?.TryGetValues(name, out var values) == true || ContentHeaders?.TryGetValues(name, out values) == true
            ? string.Join(", ", values)
            : null;

    /// <summary>Gives up on it.</summary>
    public void Abort() => abort.Cancel();

    /// <summary>Gives up on it, if it is not over, and releases the answer.</summary>
    public void Dispose()
    {
        Abort();
        Bytes = [];
    }

    static HttpRequestMessage Message(HttpMethod method, string address, ReadOnlySpan<(string Name, string Value)> headers)
    {
        var message = new HttpRequestMessage(method, address);
        foreach (var (name, value) in headers)
            message.Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    async Task Run(HttpRequestMessage message)
    {
        try
        {
            Result = message.RequestUri is { IsAbsoluteUri: true, IsFile: true } file
                ? await ReadFile(file.LocalPath)
                : await Ask(message);
        }
        catch (Exception e)
        {
            Error = e is OperationCanceledException ? "Aborted or timed out" : e.Message;
            Result = StatusCode == 0 ? WebResult.ConnectionError : WebResult.DataProcessingError;
        }
        finally
        {
            message.Dispose();
        }
    }

    async Task<WebResult> ReadFile(string path)
    {
        using var file = File.OpenRead(path);
        expected = file.Length;
        Bytes = await ReadAll(file);
        return WebResult.Success;
    }

    async Task<WebResult> Ask(HttpRequestMessage message)
    {
        using var answer = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, abort.Token);
        AnswerHeaders = answer.Headers;
        ContentHeaders = answer.Content.Headers;
        StatusCode = (int)answer.StatusCode;
        expected = answer.Content.Headers.ContentLength ?? 0;
        using var body = await answer.Content.ReadAsStreamAsync(abort.Token);
        Bytes = await ReadAll(body);
        if (answer.IsSuccessStatusCode)
            return WebResult.Success;
        Error = $"{StatusCode} {answer.ReasonPhrase}";
        return WebResult.ProtocolError;
    }

    async Task<byte[]> ReadAll(Stream stream)
    {
        using var content = new MemoryStream();
        var buffer = new byte[64 * 1024];
        int count;
        while ((count = await stream.ReadAsync(buffer, abort.Token)) > 0)
        {
            content.Write(buffer, 0, count);
            Interlocked.Add(ref received, count);
        }
        return content.ToArray();
    }
}
