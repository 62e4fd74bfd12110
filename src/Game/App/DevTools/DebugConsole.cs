using Kestrane.Game.Core.Commerce.Ads.Tools;
using Kestrane.Game.Core.Records.Analytics;

namespace Kestrane.Game.App.DevTools;

/// <summary>
/// Lets developers change the running game: a tab in a corner of the window, or F12, opens and closes a sheet with whatever
/// carries a <see cref="DebugOptionAttribute"/>.
/// </summary>
public sealed class DebugConsole : Component
{
    DebugSheet sheet = null!;
    CornerTab tab = null!;

    /// <summary>Adds the console to the running game, above all of its screens.</summary>
    public static void Start()
    {
        var canvas = Parts.Overlay("Debug console", Layers.Console);
        canvas.Add<DebugConsole>();
    }

    protected override void OnCreated()
    {
        var node = Node.Part("Sheet", BottomLeft());
        node.Hide();
        sheet = node.Add<DebugSheet>();
        tab = Node.Part("Open console", BottomLeft(), (96, 96)).Add<CornerTab>();
        tab.OnClick.Add(sheet.Toggle);
        Node.Add<PerformanceMetricsOverlay>();
        Node.Add<AdEventGUIPrinter>();
    }

    protected override void OnUpdate()
    {
        if (Keyboard.WentDown(Key.F12))
            sheet.Toggle();
    }

    [DebugOption("DebugConsole")]
    static void MoveDebugConsole() => Find.First<CornerTab>()?.Move();

    [DebugOption("Analytics")]
    static void ShowEvents() => Find.First<DebugSheet>()?.OpenRecords(EventJournal.Service);

    [DebugOption("Ads", ForDevelopment = true)]
    static void ShowAdDebugPanel() => Find.First<DebugSheet>()?.OpenRecords("ads");
}
