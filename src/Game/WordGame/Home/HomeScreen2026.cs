/*
 * Assembles the 2026 home screen and refreshes it. OnCreated builds the background, the top bar,
 * the play area with the current set, and one EntryButton per home entry, then hands the buttons
 * and the logo to HomeLayout for placing. RefreshUI updates the level number and the buttons; it
 * runs when the screen is enabled, when MainController announces a refresh and when the dialogs
 * have closed. The entries list is shared: its order decides both the layout and the order in
 * which the buttons grow in.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Play.Progress.Packs;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Player.Profile.Screens;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.WordGame.Home;

/// <summary>Where the player rests between levels: the way into the next one, and an entry for every event and offer.</summary>
sealed class HomeScreen2026 : Component
{
    static readonly FramedPanel setPanel = new(0xFF6A45C9, 0xFF3A2288) { RimWidth = 6 };

    readonly List<EntryButton> entries = [];
    /// <summary>
    /// Set by BuildPlay during OnCreated, which must have run before the first RefreshUI.
    /// </summary>
    PushButton playButton = null!;

    public static Node Build(Node root) => root.Canvas("Home", order: 1, turns: true).Add<HomeScreen2026>().Node;

    public void RefreshUI()
    {
        // Levels are counted from 0 in the saves and from 1 on the screen, so a stored 0 reads
        // "Level 1".
        playButton.Label.Text = $"Level {Prefs.UnlockedLevel + 1}";
        entries.ForEach(entry => entry.Refresh());
        // Refreshes can also arrive while another screen is in front. Noting entries as seen then
        // would keep NewEntries from announcing them as new.
        if (MainController.Instance.IsOnHomeScreen)
            NewEntries.NoteSeen(entries.Where(entry => entry.Node.ActiveSelf).Select(entry => entry.Entry));
    }

    protected override void OnCreated()
    {
        var ground = Node.Landscape(MainController.Background);
        // Where no background exists for the number, the present one stays.
        MainController.OnBackgroundChanged.Add(number => ground.Painting = Background.Numbered(number) ?? ground.Painting, this);

        Node.Part("Lanterns", Fill()).Add<SkyLanterns>();
        var safe = Node.Part("Safe", Fill());
        safe.Add(new SafeFrame { IgnoresFooter = true }); // The level's banner comes while the home screen still fades.
        var logo = safe.Logo(Top()).Parent!;
        BuildTopBar(safe);
        BuildPlay(safe.Part("Next level", Bottom(), (620, 440)));
        foreach (var entry in Feature.All.Select(feature => feature.HomeEntry).OfType<HomeEntry>())
            entries.Add(entry.Side == Side.Top ? EntryButton.Banner(safe, entry) : EntryButton.Medallion(safe, entry));
        // Must follow the loop above in effect: the layout reads this same list each time it
        // arranges, and an entry missing from it would not be placed.
        safe.Add(new HomeLayout(entries, logo));
        MainController.OnHomeRefreshed.Add(RefreshUI, this);
        DialogController.Instance.OnDialogsClosed.Add(RefreshUI, this);
    }

    protected override void OnEnabled()
    {
        // The refresh comes first because it decides which entries are active. The delays then
        // count only those, at 0.1, 0.14, 0.18 and so on, without pauses for hidden ones.
        RefreshUI();
        foreach (var (place, entry) in entries.Where(entry => entry.Node.ActiveSelf).Index())
            entry.Look.GrowIn(0.1 + place * 0.04);
    }

    static void BuildTopBar(Node safe)
    {
        var profile = safe.ProfileHomeButton(TopLeft(32, 27), 150).Node;
        // The plate starts 78 into the 150 wide profile button and goes behind it. The text is
        // inset by a further 80, so it begins at 158, clear of the button.
        var namePlate = profile.Plate(Plates.Pill, Left(78), (370, 74)).Node;
        namePlate.SendToBack();
        var name = namePlate.Text(PlayerNameManager.GetDisplayName(), at => at.Fill(left: 80, right: 20), 40, Palette.White);
        (name.IsVerbatim, name.Wrap, name.MinSize) = (true, false, 26);
        PlayerProfile.OnNicknameChanged.Add(() => name.Text = PlayerProfile.Nickname, name);
        safe.CoinCounter(TopRight(170, 50), ExperimentHelper.OpenShop);
        safe.RoundButton("Icons/Gear", TopRight(32, 50), OpenSettings, plate: Plates.Token with { RimWidth = 4 });
    }

    void BuildPlay(Node part)
    {
        part.Glow(Bottom(-260), 900, 0x55FFB040);
        BuildSet(part.Part("Set", Top(), (560, 160)));
        // The label stays empty here; RefreshUI writes the level into it.
        playButton = part.Button(Skin.Gold, "", Bottom(70), Play, 620, 206);
        playButton.Node.Name = "Play";
        playButton.Label.Outline = new(Skin.Gold.Lip, 0.11f);
        playButton.Sheen();
    }

    // Its foot lies behind the Play button.
    static void BuildSet(Node set)
    {
        var panel = set.Framed(setPanel, at => at.Fill(bottom: -30)).Node;
        var title = panel.Outlined("", TopLeft(34, 14), 44, Palette.Night, width: 380);
        (title.Align, title.Color) = (Align.Left, Palette.PaleGold);
        var bar = panel.SetBar(TopLeft(26, 76), (440, 68), PackManager.GetCurrentPackTotalLevels());
        // Fills the empty title and the bar, and keeps both up to date from then on.
        bar.Node.Add(new PackProgressBar2026(bar, title));
        var gift = panel.Part("Gift", Middle(right: 205, up: 16), (150, 150));
        gift.Picture("LevelEnd/GiftBox", Middle(), 150);
        gift.Picture("LevelEnd/GiftLid", Middle(), 150);
        gift.Wiggle(delay: 2);
        // The whole set is the touch area, while only the panel moves under the press.
        Buttons.Pressable(set, panel, () => ShowSetReward(set));
    }

    /// <summary>
    /// The reward is read at the press, so it belongs to the set that is current then, not when the
    /// screen was built.
    /// </summary>
    static void ShowSetReward(Node set) =>
        ChestContentTooltip.Show(set, [RewardHelper.Coins(PackManager.GetPackCompletionReward())]);

    static void Play()
    {
        Log.Info("[HomeScreen2026] Play clicked");
        // This check only adds a line to the log; OnPlayFromHomeScreen is called either way and
        // takes it from there.
        if (!LevelDownloadManager.Instance.IsLevelAvailable(Prefs.UnlockedLevel))
            Log.Info("[HomeScreen2026] Extended levels required but not downloaded, showing dialog");
        MainController.Instance.OnPlayFromHomeScreen();
    }

    static void OpenSettings() => DialogController.Instance.ShowDialog(DialogType.Settings);
}
