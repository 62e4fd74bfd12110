namespace Kestrane.Game.Core.Hooks;

/// <summary>
/// Opens the popups that nobody has asked for, one at a time and only while the player is free. One that still waits when its
/// scene ends is dropped; its feature asks again when it is next due.
/// </summary>
public static class PopupQueue
{
    static readonly PerGame<Queue> queue = new(() =>
    {
        var node = new Node(nameof(PopupQueue));
        node.Persist();
        return node.Add<Queue>();
    });

    /// <summary>Whether a tutorial keeps offers and rating prompts back.</summary>
    public static bool HoldsOffers => queue.Value.Lessons.Busy.Any();

    /// <summary>Whether a popup waits that goes before all of some kind.</summary>
    public static bool HasBefore(PopupTurn turn) => queue.Value.Waiting.Exists(popup => popup.Turn < turn);

    /// <summary>Lets a popup wait for its turn; the same one waits only once.</summary>
    /// <param name="turn">Its kind.</param>
    /// <param name="open">Opens it, or nothing if it is no longer due.</param>
    public static void Add(PopupTurn turn, Action open)
    {
        var waiting = queue.Value.Waiting;
        var popup = new Popup(turn, open, Scenes.Active);
        if (Allows(turn) && !waiting.Contains(popup))
            waiting.Insert(waiting.FindLastIndex(other => other.Turn <= turn) + 1, popup);
    }

    /// <summary>Opens a popup at once. The player may still be tapping what was there before.</summary>
    public static void OpenUnasked(Action open)
    {
        open();
        QVModal.OpenModals.LastOrDefault()?.Node.IgnoreStrayTaps();
    }

    /// <summary>Keeps offers and rating prompts back during a tutorial, for as long as its owner lives.</summary>
    public static void HoldOffersWhile(Component owner, Func<bool> isLearning) => queue.Value.Lessons.Add(owner, isLearning);

    /// <summary>Drops all popups from now on but those of some kinds.</summary>
    public static void AllowOnly(params PopupTurn[] turns) => queue.Value.Allowed = turns;

    /// <summary>Whether popups of a kind may open by themselves.</summary>
    public static bool Allows(PopupTurn turn) => queue.Value.Allowed.Contains(turn);

    sealed record Popup(PopupTurn Turn, Action Open, Scene Scene);

    sealed class Queue : Component
    {
        public List<Popup> Waiting { get; } = [];

        public Holds Lessons { get; } = new();

        public PopupTurn[] Allowed { get; set; } = Enum.GetValues<PopupTurn>();

        protected override void OnLateUpdate()
        {
            Waiting.RemoveAll(static popup => popup.Scene != Scenes.Active);
            if (Waiting.Find(MayOpen) is not { } next || ToastController.State != ToastState.Hidden || Attention.IsTaken)
                return;
            Waiting.Remove(next);
            Log.Guard("[PopupQueue]", () => OpenUnasked(next.Open));
        }

        static bool MayOpen(Popup popup) => popup.Turn is not (PopupTurn.Offer or PopupTurn.Rating) || !HoldsOffers;
    }
}
