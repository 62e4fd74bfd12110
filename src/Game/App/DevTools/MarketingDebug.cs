using SkiaSharp;

namespace Kestrane.Game.App.DevTools;

/// <summary>Puts one flat colour in place of the landscape, to be keyed out of recordings.</summary>
public static class MarketingDebug
{
    const string Category = "Marketing Debug";

    static readonly PerGame<List<Node>> currentDebugBG = new(() => []);
    static readonly PerGame<Action<SKColor, string>?> backgroundApplier = new(() => null);

    /// <summary>When set, it draws the colour and no background is made.</summary>
    public static Action<SKColor, string>? BackgroundApplier
    {
        get => backgroundApplier.Value;
        set => backgroundApplier.Value = value;
    }

    [DebugOption(Category, "SetBGColorBlue")]
    public static void ShowBlueDebugBG() => Show(new(0, 30, 255), "blue");

    [DebugOption(Category, "SetBGColorGreen")]
    public static void ShowGreenDebugBG() => Show(new(0, 255, 18), "green");

    [DebugOption(Category, "SetBGColorPurple")]
    public static void ShowPurpleDebugBG() => Show(new(255, 0, 246), "purple");

    [DebugOption(Category, "SetBGColorYellow")]
    public static void ShowYellowDebugBG() => Show(new(255, 240, 0), "yellow");

    /// <summary>Leaves the save files as they are.</summary>
    [DebugOption(Category)]
    public static void ClearPlayerPrefs()
    {
        Log.Info("Clearing PlayerPrefs");
        Preferences.DeleteAll();
    }

    static void Show(SKColor color, string name)
    {
        currentDebugBG.Value.ForEach(background => background.Destroy());
        currentDebugBG.Value.Clear();
        if (BackgroundApplier is { } apply)
        {
            apply(color, name);
            return;
        }

        var landscapes = Find.Nodes().Where(node => node.Name == "Landscape").ToList();
        if (landscapes.Count == 0)
            Log.Warning("MarketingDebug component not found in the scene.");
        foreach (var landscape in landscapes)
            currentDebugBG.Value.Add(landscape.Part("DebugBG", Fill()).Add(new Image { Color = color }).Node);
    }
}
