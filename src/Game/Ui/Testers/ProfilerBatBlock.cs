using Kestrane.Engine.Platform;

namespace Kestrane.Game.Ui.Testers;

/// <summary>Tells testers how much of the battery the last quarter of an hour, and longer spans, have used.</summary>
sealed class ProfilerBatBlock(Label label) : Component
{
    readonly BatteryHistory battery = new();

    protected override void OnUpdate()
    {
        if (battery.TrySample())
            label.Text = $"Battery Level: {Device.Battery * 100:0}%" + string.Concat(BatteryHistory.Spans.Select(Usage));
    }

    string Usage(int minutes) => $"\nBattery Usage({minutes}m): {battery.PercentUsed(minutes)}%";
}
