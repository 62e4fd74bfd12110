namespace Kestrane.Game.Ui.Orientation;

/// <summary>Builders for nodes that are placed differently in a wide window.</summary>
public static class Turning
{
    /// <summary>Lets a part glide between two places: <c>board.Turns(tall: Bottom(40), wide: Right(40))</c>.</summary>
    public static Node Turns(this Node node, Place tall, Place wide, params FadeGroup[] hiddenMeanwhile)
    {
        node.Add(new OrientationUpdater
        {
            Placements = new(Placement.Of(node, tall), Placement.Of(node, wide)),
            CanvasGroupsToFadeOutDuringTransition = hiddenMeanwhile,
        });
        return node;
    }

    /// <summary>Lets a part fade away while the window is tall, and take no touches then.</summary>
    public static Node OnlyWhenWide(this Node node)
    {
        var group = node.Add<FadeGroup>();
        var opacity = OrientationUpdaterKeyData.Number(() => group.Alpha, Fade, new(0, 1));
        node.Add(new OrientationUpdater { AdditionalKeyData = [opacity] });
        return node;

        void Fade(float alpha) => (group.Alpha, group.BlocksTouches, group.Interactable) = (alpha, alpha > 0, alpha > 0);
    }

    /// <summary>A place that also gives the part its size.</summary>
    public static Place Sized(this Place place, float width, float height) => node =>
    {
        node.SizeDelta = new(width, height);
        place(node);
    };

    [GalleryPage("Turning the window")]
    static void Show(Node page)
    {
        var card = page.Plate(Plates.Card, Middle()).Node;
        var note = card.Text("Make the window wider than tall, and back.", Fill(40), 54, lines: 4).Node;
        card.Turns(Top(40).Sized(900, 500), Middle(right: -500, up: 150).Sized(800, 900), note.Add<FadeGroup>());
        page.Picture("Icons/Compass", Middle(), 300).Node.Turns(Middle(up: -60), Middle(right: 500, up: 150))
            .Add(new Orientation_LocalScale(new(1, 1.6f)));
        foreach (var (choice, name) in ((string[])["Window", "Tall", "Wide"]).Index())
        {
            page.Button(Skin.Violet, name, Bottom(40, right: (choice - 1) * 330),
                () => ScreenOrientationSwitcher.CurrentOrientationSettings = choice, 300, 140);
        }
    }
}
