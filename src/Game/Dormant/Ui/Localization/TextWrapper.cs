namespace Kestrane.Game.Dormant.Ui.Localization;

/// <summary>Writes one fixed Devanagari text for a font that needs the <see cref="HindiCorrector"/>.</summary>
public sealed class TextWrapper : Component
{
    public required string Text { get; init; }

    protected override void OnStart() => Node.Get<Label>()?.Text = HindiCorrector.Correct(Text);
}
