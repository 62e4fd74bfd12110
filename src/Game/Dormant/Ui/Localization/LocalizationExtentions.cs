namespace Kestrane.Game.Dormant.Ui.Localization;

/// <summary>Binds labels to localization tags.</summary>
public static class LocalizationExtentions
{
    /// <summary>Shows the text of a tag. The given tables are asked before the general one.</summary>
    public static void SetTextWithTag(this Label label, string tag, params XMLDatabase[] databases) =>
        Show(label, tag, [], databases);

    /// <summary>Shows the text of a tag with its placeholders filled; does nothing without values.</summary>
    public static void SetFormattedTextWithTag(this Label label, string tag, string[] values, params XMLDatabase[] databases)
    {
        if (values.Length > 0)
            Show(label, tag, values, databases);
    }

    static void Show(Label label, string tag, string[] values, XMLDatabase[] databases)
    {
        if (label.Node.Get<LocalizedText>() is { } text)
        {
            (text.TxtTag, text.FormattedValues) = (tag, values);
            text.Localize(databases);
        }
        else
        {
            label.Node.Add(new LocalizedText { TxtTag = tag, FormattedValues = values, AdditionalDBs = [.. databases] });
        }
    }
}
