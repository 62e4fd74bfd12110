namespace Kestrane.Game.Dormant.Ui.Controls;

/// <summary>
/// Raises separate events when the toggle on its node is switched on and off. The game listens to <c>Toggle.OnChanged</c>.
/// </summary>
public sealed class QVToggle : Component
{
    /// <summary>Whether the events are raised.</summary>
    public bool ToggleEnabled { get; set; } = true;

    public Listeners OnToggledOn { get; } = new();

    public Listeners OnToggledOff { get; } = new();

    protected override void OnCreated() => Node.Get<Toggle>()!.OnChanged.Add(Tell, this);

    void Tell(bool isOn)
    {
        if (!ToggleEnabled)
            return;
        Log.Info($"Calling {(isOn ? "ToggleOn" : "ToggleOff")} callbacks for {Node.Name}");
        (isOn ? OnToggledOn : OnToggledOff).Raise();
    }
}
