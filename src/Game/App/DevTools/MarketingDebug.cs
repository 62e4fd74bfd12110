using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.App.DevTools;

/// <summary>Puts one flat colour behind what is recorded, to be keyed out: over a part of the screen, or in the world.</summary>
public sealed class MarketingDebug : Component
{
    const string Category = "Marketing Debug";

    static readonly PerGame<Action<SKColor, string>?> backgroundApplier = new(() => null);

    Node? currentDebugBG;

    /// <summary>When set, it draws the colour and no background is made.</summary>
    public static Action<SKColor, string>? BackgroundApplier
    {
        get => backgroundApplier.Value;
        set => backgroundApplier.Value = value;
    }

    /// <summary>What disappears, for good, when a colour is shown.</summary>
    public IReadOnlyList<Node> DisableObjects { get; init; } = [];

    /// <summary>What the colour covers. In the world it can do without.</summary>
    public Node? DebugBGParent { get; init; }

    /// <summary>Whether the colour is a rectangle in the world, one unit wide and high before it is scaled.</summary>
    public bool Is3DBackground { get; init; }

    /// <summary>Where the rectangle stands, as far as no custom value says otherwise. Zero counts as no value.</summary>
    public Node? ReferenceTransform { get; init; }

    public Vector2 CustomPosition { get; init; }

    public float CustomRotation { get; init; }

    public Vector2 CustomScale { get; init; }

    public int SortOrder { get; init; }

    public void ShowBlueDebugBG() => Show(new(0, 30, 255), "blue");

    public void ShowGreenDebugBG() => Show(new(0, 255, 18), "green");

    public void ShowPurpleDebugBG() => Show(new(255, 0, 246), "purple");

    public void ShowYellowDebugBG() => Show(new(255, 240, 0), "yellow");

    /// <summary>Leaves the save files as they are.</summary>
    [DebugOption(Category)]
    public static void ClearPlayerPrefs()
    {
        Log.Info("Clearing PlayerPrefs");
        Preferences.DeleteAll();
    }

    [DebugOption(Category)]
    static void SetBGColorBlue() => InScene(static each => each.ShowBlueDebugBG());

    [DebugOption(Category)]
    static void SetBGColorGreen() => InScene(static each => each.ShowGreenDebugBG());

    [DebugOption(Category)]
    static void SetBGColorPurple() => InScene(static each => each.ShowPurpleDebugBG());

    [DebugOption(Category)]
    static void SetBGColorYellow() => InScene(static each => each.ShowYellowDebugBG());

    // Screens do not know this tool: their landscapes get it when it is first used on them.
    static void InScene(Action<MarketingDebug> show)
    {
        foreach (var landscape in Find.Nodes().Where(node => node.Name == "Landscape").ToList())
        {
            if (landscape.Get<MarketingDebug>() is null)
                landscape.Add(new MarketingDebug { DebugBGParent = landscape });
        }
        var found = Find.All<MarketingDebug>().ToList();
        if (found.Count == 0)
            Log.Warning("MarketingDebug component not found in the scene.");
        found.ForEach(show);
    }

    void Show(SKColor color, string name)
    {
        currentDebugBG?.Destroy();
        currentDebugBG = null;
        if (BackgroundApplier is { } apply)
        {
            apply(color, name);
            return;
        }

        currentDebugBG = Is3DBackground ? PlaceInWorld() : CoverParent();
        if (currentDebugBG is null)
            return;
        currentDebugBG.Add(new Image { Color = color });
        foreach (var disabled in DisableObjects)
            disabled.Hide();
    }

    Node? CoverParent()
    {
        if (DebugBGParent is null)
            Log.Warning("DebugBGParent is not assigned.");
        return DebugBGParent?.Part("DebugBG", Fill());
    }

    Node? PlaceInWorld()
    {
        if (ReferenceTransform is null && CustomPosition == default && CustomRotation == 0 && CustomScale == default)
        {
            Log.Warning(
                "No transform assigned for 3D background "
                + "(set either customPosition/customRotation/customScale or referenceTransform).");
            return null;
        }

        var background = new Node("DebugBG", DebugBGParent) { SizeDelta = Vector2.One };
        background.Add(new Canvas { Mode = CanvasMode.World, SortingOrder = SortOrder, OverridesSorting = true });
        if (ReferenceTransform is { } reference)
        {
            (background.WorldPosition, background.WorldRotation) = (reference.WorldPosition, reference.WorldRotation);
            background.Scale = reference.Scale;
        }
        if (CustomPosition != default)
            background.WorldPosition = CustomPosition;
        if (CustomRotation != 0)
            background.WorldRotation = CustomRotation;
        if (CustomScale != default)
            background.Scale = CustomScale;
        return background;
    }
}
