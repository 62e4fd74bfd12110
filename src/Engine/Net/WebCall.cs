using System.Net;
using System.Net.Http.Headers;
using System.Text;
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Net;

/// <summary>
/// A request to a server or for a local file. A routine waits for it with <c>yield return</c>; with <c>using</c> it is
/// aborted when the routine ends early.
/// </summary>
public sealed class WebCall : IWait, IDisposable
{
    // Far more than any answer has; a faulty server must not fill the memory.
    const int MostBytes = 256 << 20;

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

    /// <summary>The state of the request.</summary>
    public WebResult Result { get; private set; }

    /// <summary>The server's status code; 0 before there is one and for files.</summary>
    public int StatusCode { get; private set; }

    /// <summary>The error message.</summary>
    public string Error { get; private set; } = "";

    /// <summary>The response body.</summary>
    public byte[] Bytes { get; private set; } = [];

    /// <summary>The response body as text.</summary>
    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>How many bytes have arrived.</summary>
    public long Received => Interlocked.Read(ref received);

    /// <summary>From 0 to 1; stays 0 until the end if the server sends no length.</summary>
    public float Progress => Result == WebResult.Success ? 1 : expected > 0 ? Math.Min(1, (float)Received / expected) : 0;

    /// <inheritdoc/>
    public bool IsOver => work.IsCompleted;

    /// <summary>Completes when the request is over, and never faults.</summary>
    public Task Completion => work;

    HttpResponseHeaders? AnswerHeaders { get; set; }

    HttpContentHeaders? ContentHeaders { get; set; }

    /// <summary>Sends a GET request for an http, https or file URL.</summary>
    public static WebCall Get(
        string address, TimeSpan? timeout = null, params ReadOnlySpan<(string Name, string Value)> headers) =>
        new(Message(HttpMethod.Get, address, headers), timeout);

    /// <summary>Sends a POST request with a text body.</summary>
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

    /// <summary>A response header, or null.</summary>
    public string? Header(string name) =>
        AnswerHeaders?.TryGetValues(name, out var values) == true || ContentHeaders?.TryGetValues(name, out values) == true
            ? string.Join(", ", values)
            : null;

    /// <summary>Aborts the request.</summary>
    public void Abort() => abort.Cancel();

    /// <summary>Aborts the request if it is still running, and releases the response.</summary>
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
            if (Interlocked.Add(ref received, count) > MostBytes)
                throw new InvalidDataException("The answer is too large.");
        }
        return content.ToArray();
    }
}
