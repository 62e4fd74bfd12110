namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>Moves its part out of the canvases that it was built in, so that its own canvas fits itself to the window.</summary>
public sealed class EnforceNonRootCanvas : Component
{
    protected override void OnCreated()
    {
        var home = Node.Parent!;
        while (home.Get<Canvas>() is not null)
            home = home.Parent!;
        if (home == Node.Parent)
            return;
        Log.Warning($"[EnforceNonRootCanvas] '{Node.Name}' was nested under Canvas '{Node.Parent!.Name}'. "
            + $"Reparenting to '{(home.Parent is null ? "scene root" : home.Name)}' so its own Canvas can act as a root canvas.");
        Node.SetParent(home, keepPlace: true);
    }
}
