/*
 * Turns events such as a failed download or a full disk into dialogs with fixed texts. A method
 * opens its dialog through NativeDialog, which translates the texts and wires the actions to the
 * answers, then passes it to With, which adds the mascot's mood and a picture. The dialog is
 * returned, so a caller can listen to its OnClosed or close it. Nothing is remembered between
 * calls: two calls open two dialogs.
 */
using Kestrane.Game.Ui.Mascots;

namespace Kestrane.Game.Ui.Windows;

/// <summary>The game's messages in system dialogs, which also work during the start and while the game is paused.</summary>
public static class Popups
{
    /// <summary>
    /// The texts double as the tags for translation. While localization is active, one text without
    /// an entry leaves its whole dialog untranslated and logs an error, so change wording and
    /// entries together.
    /// </summary>
    const string DownloadTitle = "Failed to download data";
    const string DownloadMessage = "Please ensure you're connected to the internet";

    /// <param name="errorCode">The code shown for support.</param>
    public static SystemDialog ConnectionError(int errorCode) =>
        NativeDialog.OpenDialog("Connection Error", $"Please try again! \nError Code: {errorCode}", "QUIT")
            .With(Mood.Worried, "Icons/Antenna");

    /// <summary>
    /// The gold button runs update and the other one help. It is not cancelable, so the back key
    /// and a tap beside the card do not dismiss it.
    /// </summary>
    public static SystemDialog UpdateRequired(Action update, Action help) =>
        NativeDialog.OpenDialog("Update required", "Please visit the store!", "Update", "Update help", update, help)
            .With(Mood.Happy, "Icons/Rocket");

    public static SystemDialog NotEnoughSpace() =>
        NativeDialog.OpenDialog("Not enough space", "There is not enough space for storing your game data.")
            .With(Mood.Worried, "Icons/Disk");

    /// <summary>
    /// Marked as unasked because a failed save can surface in the middle of play, when a tap meant
    /// for the game could dismiss the message unread.
    /// </summary>
    public static SystemDialog CannotSave() =>
        NativeDialog.OpenDialog(
                "Your progress is not being saved",
                "The disk is full, or the game's folder cannot be written to. We will keep trying for as long as you play.")
            .With(Mood.Worried, "Icons/Disk", isUnasked: true);

    /// <summary>
    /// No action is passed, so a caller that wants to react to the button listens to OnClosed of
    /// the returned dialog.
    /// </summary>
    public static SystemDialog DataError() =>
        NativeDialog.OpenDialog(
                "Data Error",
                "An issue occurred loading your data. Please send us an email so we can get this fixed ASAP!",
                "Email Support")
            .With(Mood.Sad, "Icons/Toolbox");

    /// <summary>For a device that has stopped syncing, because the game was started on another one, or restored by support.</summary>
    public static SystemDialog PlayedElsewhere() =>
        NativeDialog.OpenDialog(
                "Your game was saved elsewhere",
                "Another device or our support has saved your game. Restart Kestrane to continue it here.")
            .With(Mood.Curious, "Icons/Laptop", isUnasked: true);

    public static SystemDialog OutdatedContent() =>
        NativeDialog.OpenDialog(
                "Outdated Assets",
                "Current assets are outdated and only fallback assets will be available. "
                + "Please restart with a stable internet connection to download the latest assets.")
            .With(Mood.Curious, "Icons/Parcel");

    /// <param name="onConfirm">What "Retry" does; without it the only button ends the game.</param>
    public static SystemDialog ShowDownloadFailedPopup(Action? onConfirm = null)
    {
        const string restart =
            "There was a problem downloading required assets. Please check your internet connection and restart the game.";
        // Both forms have a single button and cannot be cancelled. The text differs because only
        // the second can try again from within the game.
        var dialog = onConfirm is null
            ? NativeDialog.OpenDialog(DownloadTitle, restart, "Exit", Quit)
            : NativeDialog.OpenDialog(DownloadTitle, DownloadMessage, "Retry", onConfirm);
        return dialog.With(Mood.Worried, "Icons/Antenna");
    }

    /// <summary>For content without which the game cannot start.</summary>
    public static SystemDialog ContentNeeded(Action retry) =>
        NativeDialog.OpenDialog(DownloadTitle, DownloadMessage, "Retry", "Exit", retry, Quit).With(Mood.Sad, "Icons/Antenna");

    /// <summary>
    /// OK runs Quit, so play does not go on after this message.
    /// </summary>
    public static SystemDialog ContentMissing() =>
        NativeDialog.OpenDialog(
                "Critical Error", "A critical network error has occurred. The app needs to restart to continue.", "OK", Quit)
            .With(Mood.Sad, "Icons/Warning");

    public static SystemDialog PrivacyPolicy(Action open) =>
        Ask(
                "Privacy Policy",
                "Continue to view Privacy Policy?\n\nTap 'Privacy Policy' to launch the Browser app and view.",
                "Privacy Policy",
                open)
            .With(Mood.Curious, "Icons/Shield");

    public static SystemDialog TermsOfUse(Action open) =>
        Ask(
                "Terms of Use",
                "Continue to view Terms of Use?\n\nTap 'Terms of Use' to launch the Browser app and view.",
                "Terms of Use",
                open)
            .With(Mood.Curious, "Icons/Scroll");

    /// <summary>
    /// The address is read from the settings at each call and becomes part of the message, and so
    /// of the tag that is looked up.
    /// </summary>
    public static SystemDialog Feedback(Action write) =>
        Ask(
                "We appreciate your feedback",
                "Your feedback is very important to us!\n\nTap 'Write Email' to launch the Mail app to send us feedback"
                    + $"\n\n{Settings.Current.SupportAddress}",
                "Write Email",
                write)
            .With(Mood.Hello, "Icons/LoveLetter");

    /// <summary>Offers to quit after a download that the game needs has failed.</summary>
    public static SystemDialog ExitGame(Action stay) =>
        NativeDialog.OpenDialog("Exit Game", "Are you sure you want to exit?", "Yes", "No", Quit, stay)
            .With(Mood.Sad, "Icons/Wave");

    /// <summary>
    /// Only the main button runs the action. Cancel, the back key and a tap beside the card just
    /// close the dialog, since no noAction is given.
    /// </summary>
    static SystemDialog Ask(string title, string message, string yes, Action action) =>
        NativeDialog.OpenDialog(title, message, yes, "Cancel", action, cancelable: true);

    static SystemDialog With(this SystemDialog dialog, Mood mood, string picture, bool isUnasked = false)
    {
        // The veil covers what the dialog holds by now, so this has to follow the building of the
        // card; it removes itself after a moment.
        if (isUnasked)
            dialog.Node.IgnoreStrayTaps();
        // SystemCard.Show has added the card below the dialog's node before OpenDialog returns, so
        // the search finds it, even while inactive. A dialog without a SystemCard would fail here.
        dialog.Node.GetBelow<SystemCard>(inactiveToo: true)!.Illustrate(mood, picture);
        return dialog;
    }

    /// <summary>
    /// Handed over as a method, so the current game instance is looked up when the button is
    /// pressed, not when the dialog opens.
    /// </summary>
    static void Quit() => GameInstance.Current.Quit();
}
