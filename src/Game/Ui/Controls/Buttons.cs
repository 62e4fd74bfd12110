namespace Kestrane.Game.Ui.Controls;

/// <summary>Builders for buttons.</summary>
public static class Buttons
{
    /// <summary>A thick button with a text. Add pictures and further texts to its <see cref="PushButton.Face"/>.</summary>
    public static PushButton Button(
        this Node parent, Skin skin, string text, Place place, Action action, float width = 560, float height = 180)
    {
        var node = parent.Part(text, place, (width, height));
        var lip = node.Plate(Plates.Tile, at => at.Fill(top: PushButton.LipHeight));
        var face = lip.Node.Plate(Plates.Tile, at => at.Fill(top: -PushButton.LipHeight, bottom: PushButton.LipHeight));
        var label = face.Node.Heading(
            text, at => at.Fill(left: height * 0.15f, right: height * 0.15f), height * 0.48f, Palette.White);
        var button = new PushButton(lip, face, label)
        {
            Skin = skin,
            ScaleCustomGraphic = true,
            CustomGraphicTransform = lip.Node,
        };
        return Pressable(node, button, action);
    }

    /// <summary>A round button with a picture.</summary>
    public static QVButton RoundButton(
        this Node parent, string picture, Place place, Action action, float size = 104, Plate? plate = null)
    {
        var face = Round(parent, Parts.NameOf(picture), plate ?? Plates.Pill, place, size);
        face.Picture(picture, Middle(), size * 0.64f);
        return Pressable(face.Parent!, face, action);
    }

    /// <summary>A round button with a sign; tests find it by its name.</summary>
    public static QVButton RoundButton(
        this Node parent, Sign sign, string name, Place place, Action action, float size = 104, Plate? plate = null)
    {
        var face = Round(parent, name, plate ?? Plates.Pill, place, size);
        face.Sign(sign, Middle(), size * 0.62f);
        return Pressable(face.Parent!, face, action);
    }

    /// <summary>A thick button with a picture, as used for the boosters.</summary>
    public static ToolButton ToolButton(this Node parent, string picture, Place place, Action action)
    {
        var button = parent.Button(Skin.Violet, "", place, action, 220, 156).Guard(TapGuard.Tool);
        button.Node.Name = Parts.NameOf(picture);
        var face = button.Face.Node;
        var tag = face.Plate(Plate.Flat(Palette.DeepNight), Bottom(-14), (130, 50));
        return button.Node.Add(new ToolButton
        {
            Button = button,
            Picture = face.Picture(picture, Top(6), 108),
            Tag = tag,
            Coin = tag.Node.Picture("Icons/Coin", Left(6), 36),
            Label = tag.Node.Text("", Fill(), 42, Palette.White),
        });
    }

    /// <summary>Marks a button that spends, leaves or starts something, so that no stray tap or key presses it.</summary>
    /// <param name="button">The button.</param>
    /// <param name="guard">What it does; <see cref="TapGuard.Leaving"/> unless told otherwise.</param>
    public static T Guard<T>(this T button, TapGuard? guard = null)
        where T : Button
    {
        button.Guard = guard ?? TapGuard.Leaving;
        return button;
    }

    /// <summary>Marks a button that is tapped in quick succession: the second click of a double click counts, too.</summary>
    public static T ForQuickTaps<T>(this T button)
        where T : Button
    {
        button.TakesQuickTaps = true;
        return button;
    }

    /// <summary>Makes any node a button. Its visuals shrink when pressed; its touch area does not.</summary>
    public static QVButton Pressable(Node node, Node look, Action action) =>
        Pressable(node, new QVButton { ScaleCustomGraphic = true, CustomGraphicTransform = look }, action);

    static T Pressable<T>(Node node, T button, Action action)
        where T : QVButton
    {
        node.Add<Touchable>();
        button.OnClick.AddFixed(action);
        return node.Add(button);
    }

    static Node Round(Node parent, string name, Plate plate, Place place, float size) =>
        parent.Part(name, place, (size, size)).Plate(plate with { Corner = 0.5f }, Fill()).Node;
}
