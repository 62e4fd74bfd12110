namespace Kestrane.Game.Ui.Writing;

/// <summary>Short forms for writing texts.</summary>
public static class CExtension
{
    /// <summary>Writes onto an object; one without a text stays as it is.</summary>
    public static void SetText(this Node node, string text) => node.Get<Label>()?.SetText(text);

    public static void SetText(this Label label, string text) => label.Text = text;

    /// <summary>Writes minutes and seconds; whole hours are left out.</summary>
    public static void SetTimeText(this Label label, string prefix, int seconds) =>
        label.Text = $"{prefix}{TimeSpan.FromSeconds(seconds):mm\\:ss}";
}
