namespace Kestrane.Game.Ui.Windows;

/// <summary>A dialog that the back key closes while it is shown.</summary>
public abstract class QVDialogMono : Component
{
    /// <summary>Whether the player may leave it. If not, the key is without effect while it is shown.</summary>
    public bool CanDismissWithBackButton { get; set; } = true;

    /// <summary>Whether the back key would close it right now.</summary>
    public virtual bool CanNativeClose => CanDismissWithBackButton;

    /// <summary>Closes the dialog in its own way; by default it is only hidden.</summary>
    public virtual void OnAndroidBackButtonPressed() => Node.Hide();

    protected override void OnEnabled() => AndroidBackButtonHandler.RegisterDialog(this, GoBack);

    protected override void OnDisabled() => UnregisterDialogFromBackButton();

    protected void UnregisterDialogFromBackButton() => AndroidBackButtonHandler.UnregisterDialog(this);

    protected void GoBack()
    {
        if (CanNativeClose)
            OnAndroidBackButtonPressed();
    }
}
