/*
 * A window that prepares the player for the platform's tracking prompt and then triggers it. The
 * style picks the built-in texts, which the init properties can replace along with picture,
 * colours and button text. OnCreated lays everything out once; the confirming button closes the
 * window and requests authorization, and the answer is only logged.
 */
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Dormant.Core.Commerce.Ads;
using Kestrane.Game.Ui.Mascots;
using Kestrane.Services.Attribution;

namespace Kestrane.Game.Dormant.Core.Online.Accounts.Tracking;

/// <summary>
/// Explains app tracking before the platform asks for it. The start never shows it on a desktop; the console does.
/// </summary>
sealed class DataTrackingPopup(TrackingPromptStyle style) : QVWindow
{
    /// <summary>
    /// The style that the next popup opened from the console will take; a popup already open keeps
    /// the one it was constructed with.
    /// </summary>
    static readonly PerGame<TrackingPromptStyle> trialStyle = new(() => TrackingPromptStyle.Question);

    /// <summary>Texts that take the place of the built-in ones.</summary>
    public TrackingPromptTexts CustomTexts { get; init; } = new();

    public string ButtonText { get; init; } = "Continue";

    /// <summary>The colour of the highlighted words.</summary>
    public Skin Accent { get; init; } = Skin.Violet;

    /// <summary>Whether the buttons take the accent too.</summary>
    public bool ColorButtons { get; init; }

    public string GameRelevantImage { get; init; } = "Icons/Shield";

    [DebugOption("Ads", "Tracking Prompt Style")]
    static TrackingPromptStyle TrialStyle { get => trialStyle.Value; set => trialStyle.Value = value; }

    [DebugOption("Ads")]
    static void ShowTrackingPrompt() => new DataTrackingPopup(TrialStyle).Open();

    protected override void OnCreated()
    {
        var texts = CustomTexts.Completed(style, Accent.Foot);
        var card = Card("", (940, 1160));
        var picture = Resources.Picture(GameRelevantImage);
        // A missing picture is logged but does not stop the window: the mascot's panel is still
        // made and gets null to present.
        if (picture is null)
            Log.Error("Tracking IMAGE MISSING");
        Mascot.OnPanel(card, Mood.Curious, Top(50), (840, 330)).Present(picture);
        card.Heading(texts.Title, Top(410), 72).IsQuoted = true;
        // BodyB is empty for every style but Question, and Trim then removes the blank line that
        // would trail the text.
        var body = $"{texts.Body}\n\n{texts.BodyB}".Trim();
        card.Text(body, Top(510), 46, width: 820, lines: 7).IsQuoted = true;
        // Without ColorButtons the two buttons differ, violet here and gold for the confirming
        // one; with it both take the accent. This one leaves the window open, so the player can
        // still confirm after reading.
        card.Button(ColorButtons ? Accent : Skin.Violet, "Learn more", BottomLeft(50, 56), LearnMore, 410, 150);
        card.Button(ColorButtons ? Accent : Skin.Gold, ButtonText, BottomRight(50, 56), OkPressed, 410, 150);
    }

    static void LearnMore() => QVWeb.NavigateTo(Settings.Current.PrivacyPage);

    void OkPressed()
    {
        // The window goes before the request is made, so it does not wait for the answer. The last
        // case of the switch takes every status not named above it as approval.
        CloseWindow();
        AttributionService.RequestTrackingAuthorization(static status => Log.Info(status switch
        {
            TrackingAuthorization.NotDetermined => "The user hasn't responded to the access prompt yet.",
            TrackingAuthorization.Restricted => "Access to app-related data is blocked at the device level.",
            TrackingAuthorization.Denied => "The user has denied access to app-related data for device measurement.",
            _ => "The user has approved access to app-related data for device measurement.",
        }));
    }
}
