namespace Kestrane.Game.App.DevTools;

/// <summary>A part of the console's sheet that the keyboard can choose and use.</summary>
sealed class SheetItem(Image plate, Action use)
{
    readonly Plate rest = (Plate)plate.Painting!;

    public Node Node => plate.Node;

    public bool IsChosen
    {
        set => plate.Painting = value ? rest with { Rim = Skin.Gold.Top, RimWidth = 5 } : rest;
    }

    public void Use() => use();
}
