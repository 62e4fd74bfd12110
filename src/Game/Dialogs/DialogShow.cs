namespace Kestrane.Game.Dialogs;

/// <summary>What becomes of the dialog that is open when another one comes.</summary>
public enum DialogShow
{
    /// <summary>It stays, and the other one does not open at all.</summary>
    DontShowIfOthersShowing,

    /// <summary>It closes.</summary>
    ReplaceCurrent,

    /// <summary>It makes way and comes back afterwards.</summary>
    Stack,

    /// <summary>It stays in sight below the other one.</summary>
    OverCurrent,
}
