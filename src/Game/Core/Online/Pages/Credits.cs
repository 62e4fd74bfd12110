namespace Kestrane.Game.Core.Online.Pages;

/// <summary>Names who made the fonts, pictures and word lists, and hands their licences to the system's text viewer.</summary>
public static class Credits
{
    public static void Show()
    {
        QVWeb.Events.OnWebViewJsCallback.Remove(OnMessage);
        QVWeb.Events.OnWebViewJsCallback.Add(OnMessage);
        QVWeb.NavigateTo("Pages/Credits");
    }

    static void OnMessage(string message)
    {
        if (message != "licences")
            return;
        var path = Path.Combine(GameInstance.Current.Options.DataFolder, "licences.txt");
        File.WriteAllText(path, Resources.Text("Texts/Licences"));
        GameInstance.Current.Host.OpenAddress(new Uri(path).AbsoluteUri);
    }
}
