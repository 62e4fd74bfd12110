namespace Kestrane.Game.Core.Hooks;

/// <summary>The kinds of popups that open by themselves, in the order in which they do when several are due.</summary>
public enum PopupTurn
{
    UpdateNotes,
    PiggyBank,
    Gift,
    NewLook,
    EventResult,
    Offer,
    Calendar,
    CheckIn,
    Tutorial,
    Rating,
}
