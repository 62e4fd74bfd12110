using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Pages;
using Kestrane.Game.Core.Profile;
using Kestrane.Game.Core.Progress;
using Kestrane.Services;

namespace Kestrane.Game.WordGame.Menu;

/// <summary>What players set as they like it, and the ways to the studio.</summary>
[DialogSlot(DialogType.Settings)]
sealed class SettingsDialog : Dialog
{
    const string MailSubject = "Kestrane Feedback/Suggestion";

    Toggle sounds = null!;
    Toggle music = null!;
    TextField? nameInput;

    protected override void OnCreated()
    {
        var card = Card("Settings", (900, 1830), (1740, 1170));
        var list = card.Grid(at => at.Fill(left: 44, top: 120, right: 44, bottom: 236), (812, 112), spacing: 10);
        if (QVGameManager.Instance.IsRebrandingUI())
            nameInput = AddName(list);
        sounds = list.Row("Icons/Sound", "Sounds", right: 230).Switch("Sounds", Right(30), true, _ => OnSoundButtonClick());
        music = list.Row("Icons/Music", "Music", right: 230).Switch("Music", Right(30), true, _ => OnMusicButtonClick());
        UpdateSoundCheckBox();
        UpdateMusicCheckBox();
        list.Row("Icons/Headphones", "Volume", right: 400)
            .Slider("Loudness", Right(70), 300, QVGameManager.Instance.SoundVolume, volume =>
                QVGameManager.Instance.SoundVolume = volume);
        AddWay(list, "Icons/Globe", "Language", () => new LanguageSelection().Open());
        AddWay(list, "Icons/Picture", "Background", OnChangeBGClick);
        AddWay(list, "Icons/Bulb", "How to play", OnHowToPlayClick);
        AddWay(list, "Icons/LoveLetter", "Contact us", OnContactUsClick);
        if (ConsentService.Status == ConsentStatus.Obtained)
            AddWay(list, "Icons/Shield", "Privacy choices", () => QVGameManager.Instance.OpenPrivacy());
        AddWay(list, "Icons/Lock", "Privacy Policy", OnPrivacyPolicyClick);
        AddWay(list, "Icons/Scroll", "Terms of Use", OnTermsClick);
        AddWay(list, "Icons/Sparkles", "Credits", Credits.Show);
        if (MainController.Available && !MainController.Instance.IsOnHomeScreen)
        {
            card.Button(Skin.Violet, MainController.HasHome ? "Home" : "Menu", Bottom(44, right: -210), OnMenuClick, 380);
            card.Button(Skin.Green, "Continue", Bottom(44, right: 210), OnContinueClick, 380);
        }
        else
        {
            card.Button(Skin.Green, "Continue", Bottom(44), OnContinueClick);
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (nameInput is not null)
            PlayerNameManager.SaveFromSettings(nameInput.Text);
    }

    static TextField AddName(ScrollView list)
    {
        var name = list.Content.Field(PlayerNameManager.DefaultPlayerName, Top());
        (name.Limit, name.Accepts) = (PlayerProfile.NicknameLimit, PlayerNameManager.ValidateNameCharacter);
        if (PlayerNameManager.GetDisplayName() is var own && !PlayerNameManager.IsUnsetOrDefault(own))
            name.Text = own;
        name.Node.Parent!.Picture("Icons/Pencil", Right(24), 70);
        return name;
    }

    static void AddWay(ScrollView list, string picture, string name, Action open)
    {
        var row = list.Row(picture, name, right: 130);
        row.Plate(Plate.Round(Skin.Violet), Right(30), (80, 80)).Node.Sign(Sign.Next, Middle(), 66);
        Buttons.Pressable(row, row, open);
    }

    void UpdateSoundCheckBox() => sounds.SetQuietly(Sound.IsEnabled());

    void UpdateMusicCheckBox() => music.SetQuietly(Music.IsEnabled());

    void OnSoundButtonClick()
    {
        Sound.SetEnabled(!Sound.IsEnabled());
        UpdateSoundCheckBox();
    }

    void OnMusicButtonClick()
    {
        Music.SetEnabled(!Music.IsEnabled());
        UpdateMusicCheckBox();
    }

    void OnContinueClick() => Close();

    // Hidden dialogs are not replaced: this one is back when the other closes.
    void OnChangeBGClick()
    {
        Hide();
        DialogController.Instance.ShowDialog(DialogType.SelectBG, DialogShow.REPLACE_CURRENT);
    }

    void OnMenuClick()
    {
        Close();
        if (MainController.HasHome)
            MainController.Instance.OnBackToHome();
        else
            CUtils.LoadScene(4, useScreenFader: true);
    }

    static void OnHowToPlayClick() => ExperimentHelper.OpenHowToPlay();

    static void OnPrivacyPolicyClick() =>
        QVGameManager.Instance.ShowDefaultPrivacyPolicy();

    static void OnTermsClick() => QVGameManager.Instance.ShowTermsOfUse();

    // The service answers with an identifier that the mail does not need; the player is asked in any case.
    static void OnContactUsClick()
    {
        SessionInfo.Set("Level Number", $"{GameState.CurrentLevel}");
        AttributionService.GetAdid().ThenOnMain(
            _ => Popups.Feedback(() => QVGameManager.Instance.OpenContactEmail(MailSubject)));
    }
}
