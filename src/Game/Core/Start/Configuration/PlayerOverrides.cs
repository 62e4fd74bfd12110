using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Start.Configuration;

/// <summary>Lets a tester simulate another kind of player for this run. A value applies while its override is on.</summary>
static class PlayerOverrides
{
    const string Organic = "Organic User Overrides", Incent = "Incent User Overrides", Interface = "UI testing";

    static readonly PerGame<State> state = new(() => new());

    [DebugOption(Organic)]
    internal static bool OverrideOrganicUser { get => state.Value.OverridesOrganic; set => state.Value.OverridesOrganic = value; }

    [DebugOption(Organic)]
    internal static bool IsOrganicUser { get => state.Value.IsOrganic; set => state.Value.IsOrganic = value; }

    [DebugOption(Incent)]
    internal static bool OverrideIncentUser { get => state.Value.OverridesIncent; set => state.Value.OverridesIncent = value; }

    [DebugOption(Incent)]
    internal static bool IsIncentUser { get => state.Value.IsIncent; set => state.Value.IsIncent = value; }

    [DebugOption(Interface)]
    internal static bool OverrideUIVariant { get => state.Value.OverridesVariant; set => state.Value.OverridesVariant = value; }

    /// <summary>0 for the classic interface, 1 for that of 2026.</summary>
    [DebugOption(Interface, Min = 0, Max = 1)]
    internal static int UIVariant { get => state.Value.Variant; set => state.Value.Variant = value; }

    /// <summary>The variant that overrides the experiment's; null for no override.</summary>
    public static int? AppliedVariant => state.Value.AppliedVariant;

    // A screen is built for one interface, so the variant changes only together with the scene.
    [DebugOption(Interface, "Apply and Reload")]
    internal static void ApplyVariant()
    {
        state.Value.AppliedVariant = OverrideUIVariant ? UIVariant : null;
        Scenes.Open(SceneNames.Game);
    }

    sealed class State
    {
        public bool OverridesOrganic { get; set; }

        public bool IsOrganic { get; set; }

        public bool OverridesIncent { get; set; }

        public bool IsIncent { get; set; }

        public bool OverridesVariant { get; set; }

        public int Variant { get; set; }

        public int? AppliedVariant { get; set; }
    }
}
