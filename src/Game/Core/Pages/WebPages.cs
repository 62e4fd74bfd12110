namespace Kestrane.Game.Core.Pages;

/// <summary>Opens pages in the player's browser: those that stand somewhere in the web, and those that come with the game.</summary>
public static class WebPages
{
    /// <param name="address">Its address, or the name that a page has in the content: "Pages/Privacy".</param>
    public static void Open(string address)
    {
        if (!address.Contains(':') && Resources.Text(address) is { } page && Resources.Text("Pages/Frame") is { } frame)
        {
            var path = Path.Combine(GameInstance.Current.Options.DataFolder, $"{address}.html");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, frame.Replace("{page}", page));
            address = new Uri(path).AbsoluteUri;
        }
        GameInstance.Current.Host.OpenAddress(address);
    }
}
