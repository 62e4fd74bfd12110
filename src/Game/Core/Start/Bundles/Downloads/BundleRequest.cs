using Kestrane.Engine.Net;
using Kestrane.Services;

namespace Kestrane.Game.Core.Start.Bundles.Downloads;

/// <summary>
/// One attempt to get a bundle: from the download cache if it holds the wanted version, else from its URL. Only a complete bundle
/// with the right hash is cached.
/// </summary>
/// <param name="Name">The bundle's name in the cache.</param>
/// <param name="Url">Its absolute URL.</param>
/// <param name="Hash">The wanted version; null for the manifest bundle. Without one, or with zero, nothing is cached.</param>
public sealed record BundleRequest(string Name, string Url, ContentHash? Hash) : IWait, IDisposable
{
    WebCall? call;
    Task? unpacking;

    public WebResult Result { get; private set; }

    public int StatusCode => call?.StatusCode ?? 0;

    public string Error { get; private set; } = "";

    /// <summary>The bundle after a success. It then belongs to the caller.</summary>
    public Bundle? Bundle { get; private set; }

    public long Received => call?.Received ?? 0;

    public float Progress => call?.Progress ?? (Result == WebResult.Success ? 1 : 0);

    public bool IsOver => Poll();

    ContentHash? Version => Hash == default(ContentHash) ? null : Hash;

    /// <summary>Makes a catalogue URL absolute. Without a content server it points to the embedded bundles.</summary>
    public static string Resolve(string address)
    {
        var server = LocalServices.Current.ContentServer;
        var home = server == "" ? EmbeddedBundleProvider.Folder + Path.DirectorySeparatorChar : server.TrimEnd('/') + "/";
        return Uri.TryCreate(home, UriKind.Absolute, out var root) && Uri.TryCreate(root, address, out var whole)
            ? whole.AbsoluteUri
            : address;
    }

    public void Send()
    {
        if (Version is { } version && BundleCache.Open(Name, version) is { } cached)
            (Bundle, Result) = (cached, WebResult.Success);
        else if (!Uri.TryCreate(Url, UriKind.Absolute, out var address))
            Fail(WebResult.ConnectionError, "That is no address.");
        else if (address.IsFile)
            ReadFile(address.LocalPath);
        else if (LocalServices.Current.Offline)
            Fail(WebResult.ConnectionError, "There is no network.");
        else
            call = WebCall.Get(Url);
    }

    public void Abort()
    {
        call?.Abort();
        Fail(WebResult.ConnectionError, "Request aborted");
    }

    public void Dispose() => call?.Dispose();

    bool Poll()
    {
        if (unpacking is not null)
            return unpacking.IsCompleted;
        if (Result != WebResult.InProgress || call is not { IsOver: true, Bytes: var content })
            return Result != WebResult.InProgress;
        if (call.Result != WebResult.Success)
        {
            Fail(call.Result, call.Error);
            return true;
        }
        unpacking = Task.Run(() => Unpack(content));
        return false;
    }

    // Every start without a content server reads its manifest this way, and should not spend frames on it.
    void ReadFile(string path)
    {
        try
        {
            Unpack(File.ReadAllBytes(path));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Fail(WebResult.ConnectionError, e.Message);
        }
    }

    void Unpack(byte[] content)
    {
        try
        {
            if (Version is { } wanted && ContentHash.Of(content) is var hash && hash != wanted)
                throw new InvalidDataException($"Its hash is {hash}, not {wanted}.");
            Bundle = Bundle.Open(content, Name);
            if (Version is { } version)
                Cache(version, content);
            Result = WebResult.Success;
        }
        catch (InvalidDataException e)
        {
            Fail(WebResult.DataProcessingError, e.Message);
        }
    }

    // The cached file is opened in place of the bytes, so that they need not stay in memory.
    void Cache(ContentHash version, byte[] content)
    {
        BundleCache.Keep(Name, version, content);
        Bundle = BundleCache.Open(Name, version) ?? Bundle;
    }

    void Fail(WebResult result, string error) => (Error, Result) = (error, result);
}
