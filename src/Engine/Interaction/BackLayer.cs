namespace Kestrane.Engine.Interaction;

/// <summary>The priority of a back key handler.</summary>
public enum BackLayer
{
    /// <summary>The screens, asked last.</summary>
    Screen,

    /// <summary>What opens above the screens: windows, popups, dialogs.</summary>
    Window,

    /// <summary>System dialogs, above everything.</summary>
    System,
}
