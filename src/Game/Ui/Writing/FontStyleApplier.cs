namespace Kestrane.Game.Ui.Writing;

/// <summary>Gives the text on its object a look of the catalogue, each time that it is shown.</summary>
public sealed class FontStyleApplier : Component
{
    public required string StyleName { get; init; }

    public bool Ignore { get; set; }

    public void ApplyStyle()
    {
        if (!Ignore && FontConsistenator.Available && Node.Get<Label>() is { } text)
            FontConsistenator.Instance.Apply(text, StyleName);
    }

    protected override void OnEnabled() => ApplyStyle();
}
