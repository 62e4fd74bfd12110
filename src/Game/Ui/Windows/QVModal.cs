namespace Kestrane.Game.Ui.Windows;

/// <summary>An overlay that takes the player's input for itself.</summary>
public abstract class QVModal : QVDialogMono
{
    static readonly PerGame<List<QVModal>> openModals = new(() => []);
    static readonly PerGame<double> lastClosedTime = new(() => 0);

    /// <summary>All that are open, the latest last.</summary>
    public static IReadOnlyList<QVModal> OpenModals => openModals.Value;

    public static bool ModalOpen => OpenModals.Count > 0;

    /// <summary>The game time at which one closed last.</summary>
    public static double LastClosedTime => lastClosedTime.Value;

    public static bool ClosePress() => BackKey.WentDown;

    public bool IsTopModal() => OpenModals is [.., var top] && top == this;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        AddToOpenModals();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        RemoveFromOpenModals();
    }

    void AddToOpenModals() => openModals.Value.Add(this);

    void RemoveFromOpenModals()
    {
        openModals.Value.Remove(this);
        lastClosedTime.Value = Time.Now;
    }
}
