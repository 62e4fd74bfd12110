/*
 * Builds a text field as an inset plate with the editable text on a child node, and returns the
 * field, not the plate.
 */
namespace Kestrane.Game.Ui.Controls;

/// <summary>Builders for text fields.</summary>
public static class Fields
{
    /// <summary>A text field for a card; it reports the text when editing ends.</summary>
    public static TextField Field(
        this Node parent, string hint, Place place, Action<string>? done = null, float width = 760, int lines = 1)
    {
        var plate = parent.Plate(Plates.Inset with { Hollow = 0x806A4AC0 }, place, (width, 50 + 60 * lines)).Node;
        plate.Name = hint;
        // The plate has to stay the direct parent of the field's node: FocusRing draws its ring
        // around that parent. To move or hide the whole control, use the parent too.
        var field = plate.Part("Text", at => at.Fill(30, 20, 30, 20)).Add(new TextField
        {
            Hint = hint,
            Face = Texts.Plain,
            FontSize = 50,
            Color = Palette.Ink,
            IsMultiline = lines > 1,
            Align = lines > 1 ? Align.UpperLeft : Align.Left,
        });
        field.Node.Add<TapSound>();
        if (done is not null)
            field.OnEnded.Add(done);
        return field;
    }
}
