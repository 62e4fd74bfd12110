namespace Kestrane.Game.Ui.Dialogs;

/// <summary>What becomes of the dialog that is open when another one comes.</summary>
public enum DialogShow
{
    /// <summary>It stays, and the other one does not open at all.</summary>
    DONT_SHOW_IF_OTHERS_SHOWING,

    /// <summary>It closes.</summary>
    REPLACE_CURRENT,

    /// <summary>It makes way and comes back afterwards.</summary>
    STACK,

    /// <summary>It was there before: it only comes back.</summary>
    SHOW_PREVIOUS,

    /// <summary>It stays in sight below the other one.</summary>
    OVER_CURRENT,
}
