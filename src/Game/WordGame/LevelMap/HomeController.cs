/*
 * Builds the classic menu page with logo, play button and three social entries, and decides where
 * each press leads. Play and Like go through OnClick with an index, while Share and Invite call
 * the FacebookManager that is added to the same node. Each movable part is given two places, so
 * the page can be rearranged when the window turns.
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Online.Social;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Ui.Movers;

namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>The menu of the classic interface: it leads to the worlds and to the player's friends.</summary>
sealed class HomeController : BaseController<HomeController>
{
    public const int PlayButton = 0;
    public const int SocialButton = 1;

    public static void Build(Node root) => new Node("Menu", root).Add<HomeController>();

    /// <summary>
    /// An index other than PlayButton is handled as the social button.
    /// </summary>
    public static void OnClick(int index)
    {
        var config = ConfigController.Config;
        if (index == PlayButton)
            CUtils.LoadScene(SceneIndex.Worlds);
        else if (SocialPlatform.IsLoggedIn || !config.enableFacebookFeatures)
            CUtils.LikeFacebookPage(config.facebookPageID);
        else
            FacebookController.Instance.LoginFacebook();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Node.Add<DialogController>();
        var page = MapScreen.Build(this, "", back: () => Fader.Load(SceneNames.Game));
        BuildLogo(page.Part("Logo", Middle(), (1000, 300)).Turns(Middle(up: 500), Middle(up: 300)));
        var play = page.Button(Skin.Gold, "Play", Middle(), () => OnClick(PlayButton), 620, 200);
        play.Sheen();
        // In the first arrangement the button stands above the entries, which form a row at the
        // bottom, 240 apart and 220 wide. In the second they move into the corners and the button
        // comes down between them.
        play.Node.Turns(Bottom(270), Bottom(60));
        var friends = Node.Add<FacebookManager>();
        AddEntry(page, "Icons/ThumbUp", "Like", () => OnClick(SocialButton)).Turns(Bottom(30, -240), BottomLeft(60, 60));
        AddEntry(page, "Icons/Megaphone", "Share", friends.OnShareGameClick).Turns(Bottom(30), BottomRight(300, 60));
        AddEntry(page, "Icons/LoveLetter", "Invite", friends.OnInviteFriendClick).Turns(Bottom(30, 240), BottomRight(60, 60));
    }

    [DebugOption("Level Navigation", "Open the menu and the level map")]
    static void Open() => Fader.Load(SceneNames.Menu);

    /// <summary>
    /// The animator gets the feather and its parent, so the logo has to be made before it.
    /// </summary>
    static void BuildLogo(Node holder)
    {
        var feather = holder.Logo(Middle());
        holder.Add(new LogoIntroAnimator(null, feather.Parent, feather));
    }

    /// <summary>
    /// Stacks a plate of 156 and a caption in a part 204 high. The whole part takes the press,
    /// caption included, while the plate is passed as its face.
    /// </summary>
    static Node AddEntry(Node page, string picture, string name, Action action)
    {
        var entry = page.Part(name, Middle(), (220, 204));
        var face = entry.Plate(Plate.Raised(Skin.Violet), Top(), (156, 156)).Node;
        face.Sticker(picture, Middle(up: 4), 104);
        entry.Outlined(name, Bottom(), 40, Skin.Violet.Lip, width: 220);
        Buttons.Pressable(entry, face, action);
        return entry;
    }
}
