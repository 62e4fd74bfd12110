namespace Kestrane.Game.Ui.Controls;

/// <summary>Tells apart whether the toggle beside it was switched on or off.</summary>
public sealed class QVToggle : Component
{
    /// <summary>Whether anyone is told.</summary>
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
