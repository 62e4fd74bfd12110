using Kestrane.Game.Progression;

namespace Kestrane.Game.WordGame.Help;

/// <summary>The button of a helper. It is there when the player has it, and tells what its next use takes.</summary>
sealed class BoosterButton : Component
{
    static readonly SkiaSharp.SKColor grey = 0xFF7E7E7E;

    public required BoosterType Type { get; init; }

    public required ToolButton Looks { get; init; }

    public static BoosterButton Build(Node parent, BoosterType type, Place place, Action use)
    {
        var picture = type switch
        {
            BoosterType.Spatula => "Icons/Bulb",
            BoosterType.Hand => "Icons/Hand",
            _ => "Icons/Wand",
        };
        var looks = parent.ToolButton(picture, place, use);
        return looks.Node.Add(new BoosterButton { Type = type, Looks = looks });
    }

    public void Use() => Looks.Button.OnClick.Raise();

    protected override void OnCreated()
    {
        BoosterManager.OnBoosterUsed.Add(_ => Refresh(), this);
        BoosterManager.OnBoosterInventoryChanged.Add((_, _) => Refresh(), this);
        Refresh();
    }

    void Refresh()
    {
        var isUnlocked = BoosterManager.IsBoosterUnlocked(Type);
        Node.ActiveSelf = BoosterManager.ShouldShowBooster(Type);
        Looks.Button.Skin = isUnlocked ? Skin.Violet : Skin.Off;
        Looks.Picture.Color = isUnlocked ? Palette.White : grey;
        if (BoosterManager.GetStock(Type) is > 0 and var stock)
            Looks.ShowCount(stock);
        else
            Looks.ShowPrice(BoosterManager.GetBoosterCost(Type));
    }
}
