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

    public int FoundCount => icons.Count(icon => icon.Color != silhouette);

    public void Setup(int treasures)
    {
        Node.DestroyChildren();
        icons.Clear();
        for (var i = 0; i < treasures; i++)
            icons.Add(Node.Plate(stone, Middle(FromMiddle(i, treasures) * Step, 40), (110, 110)));
        progress = Node.Text("", Bottom(30), 48, Palette.White);
        RestoreFoundState([]);
    }

    public void MarkTreasureFound(int index, SKColor color)
    {
        if (icons.ElementAtOrDefault(index) is not { } icon)
            return;
        icon.Color = color;
        icon.Node.PunchScale(0.3f, 0.4, vibrato: 5, elasticity: 0.5f);
        ShowProgress();
    }

    public void RestoreFoundState(HashSet<int> found)
    {
        foreach (var (index, icon) in icons.Index())
            icon.Color = found.Contains(index) ? Palette.White : silhouette;
        ShowProgress();
    }

    void ShowProgress() => progress.Text = icons.Count > 0 ? $"{FoundCount}/{icons.Count} gems found" : "";
}
