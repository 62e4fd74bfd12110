namespace Kestrane.Game.Ui.Dialogs;

/// <summary>What happens to the open dialog when another is shown.</summary>
public enum DialogShow
{
    /// <summary>It stays, and the new one is not shown.</summary>
    DONT_SHOW_IF_OTHERS_SHOWING,

    /// <summary>It closes.</summary>
    REPLACE_CURRENT,

    /// <summary>It is hidden, and restored afterwards.</summary>
    STACK,

    /// <summary>Restores a dialog that is already on the stack.</summary>
    SHOW_PREVIOUS,

    /// <summary>It stays visible below the new one.</summary>
    OVER_CURRENT,
}
