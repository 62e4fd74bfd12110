/*
 * Puts a tag with picture and amount at the right of a button, and narrows the label to the space
 * beside it.
 */
namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>Builds buttons that name a price.</summary>
static class PriceButtons
{
    public static PushButton PriceButton(
        this Node parent, Skin skin, string text, string picture, int price, Place place, Action action, float width = 680)
    {
        const float height = 160;
        var button = parent.Button(skin, text, place, action, width, height).Guard(TapGuard.Buying);
        // The tag grows by 36 for each character, separators included: 900 gives 224, and 1,200
        // gives 296.
        var tagWidth = 116 + 36 * $"{price:N0}".Length;
        button.Label.Node.Fill(left: 30, right: tagWidth + 36);
        var tag = button.Face.Node.Plate(Plate.Flat(skin.Lip.Fade(0.55f)), Right(24), (tagWidth, 96)).Node;
        tag.Picture(picture, Left(10, up: 2), 78);
        tag.Heading($"{price:N0}", at => at.Fill(left: 88, right: 16), 62, Palette.White);
        return button;
    }
}
