/*
 * Builds the settings as a pair of cards: the choices with the language and background tiles, and
 * the help tiles, links and footer. What is offered depends on the look, the consent status and
 * whether a level is open. The switches keep no setting of their own: a click flips the state in
 * Sound or Music, and the switch is then set from it. The name is the exception, as it stays in
 * its field until the dialog is disabled.
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services.Attribution;
using Kestrane.Services.Consent;

namespace Kestrane.Game.WordGame.Menu;

/// <summary>Name, sound, language and background, and the links to help and legal pages.</summary>
[DialogSlot(DialogType.Settings)]
sealed class SettingsDialog : Dialog
{
    const string MailSubject = "Kestrane Feedback/Suggestion";
    const float BlockWidth = 832;
    const float TileWidth = 408;
    /// <summary>
    /// Moves a tile from the middle to one side of the block: (832 - 408) / 2 = 212, which leaves a
    /// gap of 16 between two tiles.
    /// </summary>
    const float ColumnShift = (BlockWidth - TileWidth) / 2;

    Toggle sounds = null!;
    /// <summary>
    /// Null in the old look, which has no Music row.
    /// </summary>
    Toggle? music;
    /// <summary>
    /// Null unless the rebranded interface is on; then there is no name to save either.
    /// </summary>
    TextField? nameInput;

    /// <summary>The old look has its own ground and no music, so there is nothing to choose.</summary>
    static bool HasLandscapesAndMusic =>
        (MainController.Available ? MainController.Instance.Canvas.Look : GameLook.Current) == GameLook.New;

    protected override void OnCreated()
    {
        // In the new look up to four rows need 4 * 130 + 3 * 14 = 562, which fits above the tiles
        // of 184 within 760. Without the Music row the card can be lower.
        var (choices, more) = PairCard("Settings", (BlockWidth, HasLandscapesAndMusic ? 760 : 490), (BlockWidth, 760));
        BuildChoices(choices.Grid(Fill(), (BlockWidth, 130), spacing: 14));
        // With no Background tile beside it, the Language tile stays in the middle.
        var languageShift = HasLandscapesAndMusic ? -ColumnShift : 0;
        AddTile(choices, Bottom(right: languageShift), Skin.Blue, "Icons/Globe", "Language", () => new LanguageSelection().Open());
        if (HasLandscapesAndMusic)
            AddTile(choices, Bottom(right: ColumnShift), Skin.Blue, "Icons/Picture", "Background", OnChangeBGClick);
        AddTile(more, Top(right: -ColumnShift), Skin.Violet, "Icons/Bulb", "How to Play", OnHowToPlayClick);
        AddTile(more, Top(right: ColumnShift), Skin.Violet, "Icons/LoveLetter", "Contact Us", OnContactUsClick);
        // The insets keep the links clear of the tiles above (184 high) and the footer below (170
        // high), with 30 to spare on both sides.
        BuildLinks(more.Grid(at => at.Fill(top: 214, bottom: 200), (TileWidth, 150), spacing: 16).Content);
        BuildFooter(more);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Saves once, on the way out, and not at each keystroke.
        if (nameInput is not null)
            PlayerNameManager.SaveFromSettings(nameInput.Text);
    }

    static TextField AddName(ScrollView list)
    {
        var name = list.Content.Field(PlayerNameManager.DefaultPlayerName, Top());
        (name.Limit, name.Accepts) = (PlayerProfile.NicknameLimit, PlayerNameManager.ValidateNameCharacter);
        // Only a name that the player chose is filled in, so the default never looks like an entry
        // of theirs.
        if (PlayerNameManager.GetDisplayName() is var own && !PlayerNameManager.IsUnsetOrDefault(own))
            name.Text = own;
        name.Node.Parent!.Picture("Icons/Pencil", Right(24), 70);
        return name;
    }

    static void AddTile(Node block, Place place, Skin skin, string picture, string name, Action open)
    {
        var tile = block.Button(skin, name, place, open, TileWidth, 184);
        tile.Face.Node.Sticker(picture, Top(12), 96);
        tile.Label.Node.Fill(left: 24, top: 106, right: 24, bottom: 8);
        (tile.Label.FontSize, tile.Label.MinSize) = (50, 36);
    }

    static void BuildLinks(Node grid)
    {
        // The entry appears only once consent was obtained; with any other status the grid starts
        // with the Privacy Policy.
        if (ConsentService.Status == ConsentStatus.Obtained)
            AddLink(grid, "Icons/Shield", "Privacy Choices", () => QVGameManager.Instance.OpenPrivacy());
        AddLink(grid, "Icons/Lock", "Privacy Policy", OnPrivacyPolicyClick);
        AddLink(grid, "Icons/Scroll", "Terms of Use", OnTermsClick);
        AddLink(grid, "Icons/Sparkles", "Credits", Credits.Show);
    }

    static void AddLink(Node grid, string picture, string name, Action open)
    {
        var link = grid.Part(name, Top());
        var face = link.Plate(Plates.Inset with { Lip = Plates.Tile.Lip, LipHeight = 7 }, Fill()).Node;
        face.Picture(picture, Left(16, up: 3), 76);
        var label = face.Text(name, at => at.Fill(100, 8, 12, 14), 40);
        (label.Align, label.LineHeight, label.MinSize) = (Align.Left, 0.9f, 28);
        Buttons.Pressable(link, face, open);
    }

    void BuildChoices(ScrollView list)
    {
        var game = QVGameManager.Instance;
        if (game.IsRebrandingUI())
            nameInput = AddName(list);
        // The switch is built as on, whatever the setting; UpdateSoundCheckBox corrects it below.
        // The callback ignores the switch's value, because the click handler flips the stored
        // state itself.
        sounds = list.Row("Icons/Sound", "Sounds", right: 230).Switch("Sounds", Right(30), true, _ => OnSoundButtonClick());
        if (HasLandscapesAndMusic)
            music = list.Row("Icons/Music", "Music", right: 230).Switch("Music", Right(30), true, _ => OnMusicButtonClick());
        list.Row("Icons/Headphones", "Volume", right: 400)
            .Slider("Loudness", Right(70), 300, game.SoundVolume, volume => game.SoundVolume = volume);
        // Must come after the switches exist. They are set quietly because a callback here would
        // flip the very setting that is being shown.
        UpdateSoundCheckBox();
        UpdateMusicCheckBox();
    }

    void BuildFooter(Node block)
    {
        // Without a level on the screen there is nowhere to go back to, so "Continue" stands
        // alone.
        if (!MainController.Available || MainController.Instance.IsOnHomeScreen)
        {
            block.Button(Skin.Green, "Continue", Bottom(), OnContinueClick, height: 170);
            return;
        }
        block.Button(Skin.Violet, MainController.Is2026 ? "Home" : "Menu", BottomLeft(), OnMenuClick, TileWidth, 170);
        block.Button(Skin.Green, "Continue", BottomRight(), OnContinueClick, TileWidth, 170);
    }

    void UpdateSoundCheckBox() => sounds.SetQuietly(Sound.IsEnabled());

    void UpdateMusicCheckBox() => music?.SetQuietly(Music.IsEnabled());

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

    // A hidden dialog is not replaced, so this one returns when the other closes.
    void OnChangeBGClick()
    {
        Hide();
        DialogController.Instance.ShowDialog(DialogType.SelectBG, DialogShow.REPLACE_CURRENT);
    }

    void OnMenuClick()
    {
        Close();
        // In the 2026 version the home screen belongs to this scene and is opened by the
        // controller; otherwise the menu is a scene of its own that has to be loaded.
        if (MainController.Is2026)
            MainController.Instance.OnBackToHome();
        else
            CUtils.LoadScene(SceneIndex.Menu, useScreenFader: true);
    }

    static void OnHowToPlayClick() => ExperimentHelper.OpenHowToPlay();

    static void OnPrivacyPolicyClick() => QVGameManager.Instance.ShowDefaultPrivacyPolicy();

    static void OnTermsClick() => QVGameManager.Instance.ShowTermsOfUse();

    static void OnContactUsClick()
    {
        SessionInfo.Set("Level Number", $"{Prefs.UnlockedLevel}");
        // The result is discarded: the call only delays the feedback popup until the lookup has
        // answered. The level number is put into the session info before that, counted from 0.
        AttributionService.GetAdid(static _ => OnGetKochavaDeviceIDForContactUs());
    }

    static void OnGetKochavaDeviceIDForContactUs() => Popups.Feedback(() => QVGameManager.Instance.OpenContactEmail(MailSubject));
}
