using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.Testing;

/// <summary>Takes the place of all features, and plays something that gifts and offers must not interrupt.</summary>
public sealed class BusyMode : Feature, IGameMode
{
    public override IGameMode GameMode => this;

    public bool HoldsPopups { get; set; } = true;

    public static BusyMode Begin()
    {
        var mode = new BusyMode();
        Install([mode]);
        return mode;
    }

    public void Describe(LevelReport report)
    {
    }
}
