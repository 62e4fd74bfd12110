namespace Kestrane.Game.Ui.Windows;

/// <summary>Closes a window as if the player pressed its close button.</summary>
public sealed class PopupControl : Component
{
    bool manualCloseOnly;

    public Button? CloseButton { get; init; }

    /// <summary>Closes it, unless only the player may do so.</summary>
    public void Close()
    {
        if (!manualCloseOnly)
            ForceClose();
    }

    public void ForceClose() => CloseButton?.OnClick.Raise();

    /// <summary>Sets whether only the player may close it.</summary>
    public void SetManualClose(bool manualOnly) => manualCloseOnly = manualOnly;
}
