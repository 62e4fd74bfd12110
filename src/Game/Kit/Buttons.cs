/*
 * Builds pressable controls in the same steps: a node of the wanted size, a plate on it as the
 * face, the content on the face, then Press. Press puts the Button on the outer node and hands the
 * face to PressFeel, so content that should move with the face must be a child of the face, not of
 * the node.
 */
using SkiaSharp;

namespace Kestrane.Game.Kit;

/// <summary>Builds what is there to be pressed.</summary>
public static class Buttons
{
    public static PushButton Button(
        this Node parent, Skin skin, string text, Place place, Action action, float width = 560, float height = 180)
    {
        var node = parent.Part(text, place, (width, height));
        // Lip and face are equally high, the node's height less LipHeight, and the lip sits
        // LipHeight lower, so that much of it shows below the face. Press gets the same value as
        // its depth; the three must stay equal for the face to sink just as far as the lip.
        var lip = node.Plate(Kit.Plate.Tile, at => at.Fill(top: PushButton.LipHeight));
        var face = node.Plate(Kit.Plate.Tile, at => at.Fill(bottom: PushButton.LipHeight));
        var label = face.Node.Text(text, Middle(), height * 0.42f, SKColors.White);
        label.Face = Texts.Letters;
        var button = Press(node, face.Node, action, PushButton.LipHeight);
        return node.Add(new PushButton { Button = button, Lip = lip, Face = face, Label = label, Skin = skin });
    }

    /// <summary>A round button with a picture.</summary>
    public static Button RoundButton(this Node parent, string picture, Place place, Action action, float size = 104)
    {
        // Names the node by what follows the last slash: "Icons/Gear" gives "Gear". Without a
        // slash, LastIndexOf returns -1 and the whole text is used.
        var node = parent.Part(picture[(picture.LastIndexOf('/') + 1)..], place, (size, size));
        var face = node.Plate(Kit.Plate.Pill, Fill()).Node;
        face.Picture(picture, Middle(), size * 0.58f);
        return Press(node, face, action);
    }

    /// <summary>Somebody's face.</summary>
    public static Button Avatar(this Node parent, string picture, Place place, Action action, float size = 104)
    {
        var node = parent.Part(picture[(picture.LastIndexOf('/') + 1)..], place, (size, size));
        var face = node.Plate(Kit.Plate.Portrait, Fill()).Node;
        face.Picture(picture, Middle(), size * 0.74f);
        return Press(node, face, action);
    }

    /// <summary>A picture with its name below, as they stand at the sides of the home screen.</summary>
    public static Button Shortcut(this Node parent, string picture, string name, Place place, Action action)
    {
        var node = parent.Part(name, place, (156, 160));
        var face = node.Plate(Kit.Plate.Panel, Fill()).Node;
        face.Picture(picture, Top(10), 108);
        face.Text(name, Bottom(2), 38, SKColors.White);
        return Press(node, face, action);
    }

    /// <summary>Makes any part a button whose face gives way.</summary>
    public static Button Press(Node node, Node face, Action action, float depth = 0)
    {
        var button = node.Add<Button>();
        button.OnClick.Add(action);
        node.Add(new PressFeel(button, face, depth));
        return button;
    }
}
