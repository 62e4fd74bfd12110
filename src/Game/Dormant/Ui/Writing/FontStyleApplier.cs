namespace Kestrane.Game.Dormant.Ui.Writing;

/// <summary>
/// Applies a catalogue style to the label on its node whenever it is shown. The game uses the builders in <c>Texts</c>.
/// </summary>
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
