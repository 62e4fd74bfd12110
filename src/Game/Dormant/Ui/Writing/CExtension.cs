namespace Kestrane.Game.Dormant.Ui.Writing;

/// <summary>Extension methods for setting texts. The game sets <c>Label.Text</c>.</summary>
public static class CExtension
{
    /// <summary>Sets the text of a node's label, if it has one.</summary>
    public static void SetText(this Node node, string text) => node.Get<Label>()?.SetText(text);

    public static void SetText(this Label label, string text) => label.Text = text;

    /// <summary>Writes minutes and seconds; whole hours are left out.</summary>
    public static void SetTimeText(this Label label, string prefix, int seconds) =>
        label.Text = $"{prefix}{TimeSpan.FromSeconds(seconds):mm\\:ss}";
}
