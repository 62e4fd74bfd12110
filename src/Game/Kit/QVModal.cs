using Kestrane.Game.Foundation;

namespace Kestrane.Game.Kit;

/// <summary>Something that lies above the screens and wants the player's attention for itself.</summary>
public abstract class QVModal : QVDialogMono
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>All that are open, the latest last.</summary>
    public static IReadOnlyList<QVModal> OpenModals => state.Value.OpenModals;

    public static bool ModalOpen => OpenModals.Count > 0;

    /// <summary>The game time at which one closed last.</summary>
    public static double LastClosedTime => state.Value.LastClosedTime;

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

    void AddToOpenModals() => state.Value.OpenModals.Add(this);

    void RemoveFromOpenModals()
    {
        state.Value.OpenModals.Remove(this);
        state.Value.LastClosedTime = Time.Now;
    }

    sealed class State
    {
        public List<QVModal> OpenModals { get; } = [];

        public double LastClosedTime { get; set; }
    }
}
