/*
 * Fills the rush offer with title and text from the config, and connects the start signal to the
 * closing of the window and the start of the run.
 */
using Kestrane.Game.Features.Rush;

namespace Kestrane.Game.Dormant.Features.Rush.Screens;

/// <summary>Offers a run in the words of the remote config. The game uses <c>RushMode_Intro</c>.</summary>
sealed class RushModePopup : RushmodePopup
{
    protected override string PopupTitle => Rush.Config.PopupTitle ?? "";

    /// <summary>
    /// The config may hold a backslash followed by an n as two characters; they become a real line
    /// break here.
    /// </summary>
    protected override string PopupContent => Rush.Config.PopupContent?.Replace("\\n", "\n") ?? "";

    static QVRushModeController Rush => QVRushModeController.Instance;

    [DebugOption("Rush Mode", "Show Popup")]
    internal static void ShowPopup() => new RushModePopup().Open();

    protected override void OnCreated()
    {
        base.OnCreated();
        // Two listeners share the signal: one closes this window, the other starts the run.
        OnRushModeStart.Add(CloseWindow, this);
        OnRushModeStart.Add(Rush.StartRushMode, this);
    }

    protected override void OnClosePressed() => CloseWindow();
}
