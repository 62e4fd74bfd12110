namespace Kestrane.Game.Dormant.Ui.Localization;

public static class LocalizationExtensions
{
    /// <summary>Shows the text of a tag, or another one where there are no translations.</summary>
    public static void SetLocalizedText(this Label text, string tag, string fallback) =>
        text.Text = LocalizationManager.IsActive ? LocalizationManager.GetTextWithTag(tag) : fallback;
}
