namespace Kestrane.Game.Foundation;

/// <summary>A dialog that the back key closes while it is shown.</summary>
public abstract class QVDialogMono : Component
{
    public bool CanDismissWithBackButton { get; init; } = true;

    /// <summary>Closes the dialog in its own way; by default it is only hidden.</summary>
    public virtual void OnAndroidBackButtonPressed() => Node.Hide();

    protected override void OnEnabled()
    {
        if (CanDismissWithBackButton)
            AndroidBackButtonHandler.RegisterDialog(this, OnAndroidBackButtonPressed);
    }

    protected override void OnDisabled() => AndroidBackButtonHandler.UnregisterDialog(this);
}
