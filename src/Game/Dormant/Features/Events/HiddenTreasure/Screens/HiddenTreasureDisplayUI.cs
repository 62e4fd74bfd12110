/*
 * Shows one plate per treasure and a line of text with the count. Setup builds both, and
 * MarkTreasureFound and RestoreFoundState then recolour the plates and rewrite the text. A plate's
 * colour is the only record of whether its gem is found. Setup has to come first, because
 * RestoreFoundState writes to the label it creates.
 */
using SkiaSharp;

namespace Kestrane.Game.Dormant.Features.Events.HiddenTreasure.Screens;

/// <summary>
/// A row of silhouettes that light up as gems are found, for layouts without a door. The game uses <c>HiddenGemSlotDisplayUI</c>.
/// </summary>
public sealed class HiddenTreasureDisplayUI : Component
{
    const float Step = 140;

    static readonly SKColor silhouette = 0x804D4D4D;
    static readonly Plate stone = Plate.Flat(Palette.White) with { Corner = 0.3f };

    readonly List<Image> icons = [];
    Label progress = null!;

    /// <summary>
    /// Any colour but the silhouette's counts as found, so marking a gem in exactly that colour
    /// would leave it uncounted.
    /// </summary>
    public int FoundCount => icons.Count(icon => icon.Color != silhouette);

    public void Setup(int treasures)
    {
        // Nodes and list are emptied together, so Setup can run again without old plates entering
        // the count.
        Node.DestroyChildren();
        icons.Clear();
        for (var i = 0; i < treasures; i++)
            icons.Add(Node.Plate(stone, Middle(FromMiddle(i, treasures) * Step, 40), (110, 110)));
        progress = Node.Text("", Bottom(30), 48, Palette.White);
        RestoreFoundState([]);
    }

    public void MarkTreasureFound(int index, SKColor color)
    {
        // An index outside the row, negative ones included, is ignored.
        if (icons.ElementAtOrDefault(index) is not { } icon)
            return;
        icon.Color = color;
        icon.Node.PunchScale(0.3f, 0.4, vibrato: 5, elasticity: 0.5f);
        ShowProgress();
    }

    public void RestoreFoundState(HashSet<int> found)
    {
        // Gems missing from the set go dark again, and found ones turn white, as the set carries
        // no colours.
        foreach (var (index, icon) in icons.Index())
            icon.Color = found.Contains(index) ? Palette.White : silhouette;
        ShowProgress();
    }

    [GalleryPage("Gem row")]
    static void GemRow(Node page)
    {
        SKColor[] colors = [0xFFF8385E, 0xFF22CC7A, 0xFF2F9BFF, 0xFFFFB020];
        var frame = page.Panel(Top(200), (800, 300));
        frame.Add<RectMaskSwitcher>();
        var row = frame.Add<HiddenTreasureDisplayUI>();
        row.Setup(colors.Length);
        page.Button(Skin.Gold, "Next", Top(560), () =>
        {
            // The gallery fills the row from the left, so the count found is also the next index;
            // at 4 of 4 the next press starts over.
            if (row.FoundCount < colors.Length)
                row.MarkTreasureFound(row.FoundCount, colors[row.FoundCount]);
            else
                row.Setup(colors.Length);
        });
    }

    void ShowProgress() => progress.Text = icons.Count > 0 ? $"{FoundCount}/{icons.Count} gems found" : "";
}
