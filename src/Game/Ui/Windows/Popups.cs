namespace Kestrane.Game.Ui.Windows;

/// <summary>What the game says through the system's dialogs, which work even when nothing else does.</summary>
public static class Popups
{
    /// <param name="errorCode">Tells players' helpers what went wrong.</param>
    public static SystemDialog ConnectionError(int errorCode) =>
        NativeDialog.OpenDialog("Connection Error", $"Please try again! \nError Code: {errorCode}", "QUIT");

    public static SystemDialog UpdateRequired(Action update, Action help) =>
        NativeDialog.OpenDialog("Update required", "Please visit the store!", "Update", "Update help", update, help);

    public static SystemDialog NotEnoughSpace() =>
        NativeDialog.OpenDialog("Not enough space", "There is not enough space for storing your game data.");

    public static SystemDialog CannotSave() =>
        NativeDialog.OpenDialog(
            "Your progress is not being saved",
            "The disk is full, or the game's folder cannot be written. We keep trying for as long as you play.");

    public static SystemDialog DataError() =>
        NativeDialog.OpenDialog(
            "Data Error",
            "An issue occurred loading your data. Please send us an email so we can get this fixed ASAP!",
            "Email Support");

    public static SystemDialog OutdatedContent() =>
        NativeDialog.OpenDialog(
            "Outdated Assets",
            "Current assets are outdated and only fallback assets will be available. "
            + "Please restart with a stable internet connection to download the latest assets.");

    /// <param name="onConfirm">What "Retry" does; without it the only button ends the game.</param>
    public static SystemDialog ShowDownloadFailedPopup(Action? onConfirm = null) =>
        onConfirm is null
            ? DownloadImpossible()
            : NativeDialog.OpenDialog(
                "Failed to download data", "Please ensure you're connected to the internet", "Retry", onConfirm);

    /// <summary>For content without which the game cannot start.</summary>
    public static SystemDialog ContentNeeded(Action retry) =>
        NativeDialog.OpenDialog(
            "Failed to download data", "Please ensure you're connected to the internet", "Retry", "Exit", retry, Quit);

    /// <summary>For a download that was tried often enough.</summary>
    public static SystemDialog DownloadImpossible() =>
        NativeDialog.OpenDialog(
            "Failed to download data",
            "There was a problem downloading required assets. Please check your internet connection and restart the game.",
            "Exit",
            Quit);

    public static SystemDialog ContentMissing() =>
        NativeDialog.OpenDialog(
            "Critical Error", "A critical network error has occurred. The app needs to restart to continue.", "OK", Quit);

    public static SystemDialog PrivacyPolicy(Action open) =>
        Ask(
            "Privacy Policy",
            "Continue to view Privacy Policy?\n\nTap 'Privacy Policy' to launch the Browser app and view.",
            "Privacy Policy",
            open);

    public static SystemDialog TermsOfUse(Action open) =>
        Ask(
            "Terms of Use",
            "Continue to view Terms of Use?\n\nTap 'Terms of Use' to launch the Browser app and view.",
            "Terms of Use",
            open);

    public static SystemDialog Feedback(Action write) =>
        Ask(
            "We appreciate your feedback",
            "Your feedback is very important to us!\n\nTap 'Write Email' to launch the Mail app to send us feedback",
            "Write Email",
            write);

    /// <summary>Offers the way out after a download that the game needs.</summary>
    public static SystemDialog ExitGame(Action stay) =>
        NativeDialog.OpenDialog("Exit Game", "Are you sure you want to exit?", "Yes", "No", Quit, stay);

    static SystemDialog Ask(string title, string message, string yes, Action action) =>
        NativeDialog.OpenDialog(title, message, yes, "Cancel", action, cancelable: true);

    static void Quit() => GameInstance.Current.Quit();
}
