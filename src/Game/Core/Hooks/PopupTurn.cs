namespace Kestrane.Game.Core.Hooks;

/// <summary>The kinds of popups that open by themselves, in the order in which they do when several are due.</summary>
public enum PopupTurn
{
    UpdateNotes,
    PiggyBank,
    Gift,
    NewLook,
    EventResult,

    /// <summary>No popup: what a level has earned flies to its counters.</summary>
    Delivery,

    Offer,
    Calendar,
    CheckIn,
    Tutorial,
    Rating,
}
