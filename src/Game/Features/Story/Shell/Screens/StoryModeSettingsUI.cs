/*
 * Shows the story's switches and links, and passes each tap on to the settings, the save or the
 * game manager. Build runs when the window opens and again when the view turns; the switches then
 * start from the settings as they are, so a change made before the turn is kept. A switch writes
 * its setting at once, without waiting for the window to close.
 */
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>The story's settings: three switches, saving, and the links to support, terms and privacy policy.</summary>
sealed class StoryModeSettingsUI : TurningPopup
{
    /// <summary>
    /// Key selects the setting that is read and written, while Topic appears only in the log.
    /// </summary>
    static readonly (string Name, string Picture, string Key, string Topic)[] switches =
    [
        ("Music", "Icons/Music", StorySettings.KEY_MUSIC, "Music"),
        ("Sounds", "Icons/Sound", StorySettings.KEY_SOUND, "Sound"),
        ("Notifications", "Icons/Bell", StorySettings.KEY_NOTIFICATIONS, "Notifications"),
    ];

    protected override void Build()
    {
        Log.Info("[StoryModeSettingsUI] Showing settings");
        StorySettings.Apply();
        var card = Sheet("Settings", IsWide ? (1780, 680) : (920, 1120));
        // In the wide layout the rows end at 140 + 2 * 177 + 126 = 620, level with the links,
        // which stand 60 above the foot of the card. In the tall one they end at 536, and the
        // links begin at 584.
        var (top, step) = IsWide ? (140, 177) : (130, 140);
        foreach (var (place, (name, picture, key, topic)) in switches.Index())
            BuildSwitch(card.Plate(Inset, TopLeft(50, top + place * step), (820, 126)).Node, name, picture, key, topic);

        var links = card.Part("Links", IsWide ? BottomRight(50, 60) : Bottom(56), (820, 480));
        links.Button(Skin.Green, "Save progress", Top(), OnSaveProgressClicked, 820, 150);
        Link("Support", TopLeft(0, 190), OnSupportClicked);
        Link("Contact Us", TopRight(0, 190), OnContactUsClicked);
        Link("Terms of Use", BottomLeft(), OnTermsClicked);
        Link("Privacy Policy", BottomRight(), OnPrivacyClicked);

        // Two links of 398 leave a gap of 24 in the width of 820.
        void Link(string name, Place place, Action open) =>
            links.Button(Skin.Violet, name, place, open, 398, 130).Label.FontSize = 54;
    }

    static void BuildSwitch(Node row, string name, string picture, string key, string topic)
    {
        row.Picture(picture, Left(20), 88);
        row.Text(name, at => at.Fill(left: 128, right: 310), 46).Align = Align.Left;
        var state = row.Text(StorySettings.IsOn(key) ? "ON" : "OFF", Right(196), 36, Palette.Ink.Fade(0.7f), width: 110);
        row.Switch($"{name} switch", Right(26), StorySettings.IsOn(key), isOn =>
        {
            StorySettings.Set(key, isOn);
            state.Text = isOn ? "ON" : "OFF";
            Log.Info($"[StoryModeSettingsUI] {topic}: {state.Text}");
        });
    }

    static void OnTermsClicked()
    {
        Log.Info("[StoryModeSettingsUI] Terms clicked");
        QVGameManager.Instance.ShowTermsOfUse();
    }

    static void OnPrivacyClicked()
    {
        Log.Info("[StoryModeSettingsUI] Privacy clicked");
        QVWeb.NavigateTo(Settings.Current.PrivacyPage);
    }

    static void OnSupportClicked() => OfferEmail("Support clicked - Opening AI Chat");

    static void OnContactUsClicked() => OfferEmail("Contact Us clicked - Opening email");

    /// <summary>
    /// Both callers get the same feedback popup and differ only in the line logged; the mail opens
    /// when the popup calls back.
    /// </summary>
    static void OfferEmail(string logLine)
    {
        Log.Info($"[StoryModeSettingsUI] {logLine}");
        Popups.Feedback(() => QVGameManager.Instance.OpenContactEmail("Corvanel Feedback"));
    }

    void OnSaveProgressClicked()
    {
        Log.Info("[StoryModeSettingsUI] Save Progress clicked");
        // Flush tells whether the save succeeded; the toast carries the result, and the window
        // closes either way.
        var message = SaveTransaction.Flush() ? "Progress saved!" : "Your progress could not be saved.";
        Log.Info($"[StoryModeSettingsUI] Toast: {message}");
        ToastController.Send(message, 2);
        CloseWindow();
    }
}
