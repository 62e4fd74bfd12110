namespace Kestrane.Game.Core.Online.Pages;

/// <summary>Opens pages in the player's browser: those of the web, and those that come with the game.</summary>
public static class WebPages
{
    /// <summary>What the addresses of the game's own pages begin with.</summary>
    public const string Folder = "Pages/";

    /// <summary>
    /// The HTML of a page that comes with the game, by its name in the content ("Pages/Privacy"); null for any other address.
    /// </summary>
    public static string? Shipped(string address) =>
        address.StartsWith(Folder, StringComparison.Ordinal) && address[Folder.Length..].All(char.IsAsciiLetterOrDigit)
            ? Resources.Text(address)
            : null;

    /// <summary>
    /// Addresses can come from remote data, and the system would start a program for some: only web and mail pass.
    /// </summary>
    public static bool Open(string address)
    {
        var host = GameInstance.Current.Host;
        if (Shipped(address) is { } page && Resources.Text("Pages/Frame") is { } frame)
        {
            var path = Path.Combine(GameInstance.Current.Options.DataFolder, $"{address}.html");
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.WriteAllText(path, frame.Replace("{page}", page));
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"[Pages] '{address}' cannot be written for the browser, so the game shows it: {e.Message}");
                QVWeb.NavigateTo(address);
                return true;
            }
            return host.OpenAddress(new Uri(path).AbsoluteUri);
        }
        if (Uri.TryCreate(address, UriKind.Absolute, out var url) && url.Scheme is "http" or "https" or "mailto")
            return host.OpenAddress(url.AbsoluteUri);
        Log.Warning($"[Pages] '{address}' is not opened: it is neither a web nor a mail address.");
        return false;
    }
}
