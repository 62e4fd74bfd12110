namespace Kestrane.Game.Ui.Controls;

/// <summary>A notification count; hidden at 0.</summary>
public sealed class Badge : Component
{
    public required Label Label { get; init; }

    public int Count
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Show(value > 99 ? "99+" : value > 0 ? $"{value}" : "");
        }
    }

    /// <summary>Shows a sign or a short word in place of a count; nothing for an empty one.</summary>
    public void Show(string text)
    {
        if (Label.Text == text && Node.ActiveSelf == text.Length > 0)
            return;
        Label.Text = text;
        Node.ActiveSelf = text.Length > 0;
        Node.PopIn();
    }
}
