/*
 * Passes fixed English texts, and what follows on their buttons, to NativeDialog.OpenDialog. The
 * texts are also what translations are looked up by: while localization is active, one unknown
 * title, message or button leaves the whole dialog as written here, so a reworded text must be
 * known to LocalizationManager too. Questions about opening a page or writing mail go through Ask
 * and can be left unanswered; the other dialogs are not cancelable.
 */
namespace Kestrane.Game.Localization;

/// <summary>What the game says through the system's dialogs; several of its parts open the same ones.</summary>
public static class Popups
{
    /// <summary>
    /// OK has no action here, so the game goes on afterwards, unlike after ContentMissing, where OK
    /// quits.
    /// </summary>
    public static void OutdatedContent() =>
        NativeDialog.OpenDialog(
            "Outdated Assets",
            "Current assets are outdated and only fallback assets will be available. "
            + "Please restart with a stable internet connection to download the latest assets.");

    /// <summary>
    /// The only button runs the caller's retry; attempts are not counted here, so the caller
    /// decides when to turn to DownloadImpossible.
    /// </summary>
    public static void DownloadFailed(Action retry) =>
        NativeDialog.OpenDialog("Failed to download data", "Please ensure you're connected to the internet", "Retry", retry);

    /// <summary>For a download that was tried often enough.</summary>
    public static void DownloadImpossible() =>
        NativeDialog.OpenDialog(
            "Failed to download data",
            "There was a problem downloading required assets. Please check your internet connection and restart the game.",
            "Exit",
            Quit);

    public static void ContentMissing() =>
        NativeDialog.OpenDialog(
            "Critical Error", "A critical network error has occurred. The app needs to restart to continue.", "OK", Quit);

    public static void PrivacyPolicy(Action open) =>
        Ask(
            "Privacy Policy",
            "Continue to view Privacy Policy?\n\nTap 'Privacy Policy' to launch the Browser app and view.",
            "Privacy Policy",
            open);

    public static void TermsOfUse(Action open) =>
        Ask(
            "Terms of Use",
            "Continue to view Terms of Use?\n\nTap 'Terms of Use' to launch the Browser app and view.",
            "Terms of Use",
            open);

    public static void Feedback(Action write) =>
        Ask(
            "We appreciate your feedback",
            "Your feedback is very important to us!\n\nTap 'Write Email' to launch the Mail app to send us feedback",
            "Write Email",
            write);

    /// <summary>Offers the way out after a download that the game needs.</summary>
    public static void ExitGame(Action stay) =>
        NativeDialog.OpenDialog("Exit Game", "Are you sure you want to exit?", "Yes", Quit, "No", stay);

    /// <summary>
    /// Cancel gets no action, so the given one runs on the main button alone.
    /// </summary>
    static void Ask(string title, string message, string yes, Action action) =>
        NativeDialog.OpenDialog(title, message, yes, action, "Cancel", cancelable: true);

    static void Quit() => GameInstance.Current.Quit();
}
