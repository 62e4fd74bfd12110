using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.Core.Social;
using Kestrane.Game.Ui.Movers;

namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>The menu of the classic interface: the way to the worlds, and to the player's friends.</summary>
sealed class HomeController : BaseController<HomeController>
{
    public static void Build(Node root) => new Node("Menu", root).Add<HomeController>();

    [DebugOption("Level Navigation", "Open the menu and the level map")]
    static void Open() => Fader.Load(SceneNames.Menu);

    protected override void OnCreated()
    {
        base.OnCreated();
        Node.Add<DialogController>();
        var friends = Node.Add<FacebookManager>();
        var page = MapScreen.Build(this, "", back: () => Fader.Load(SceneNames.Game));
        var logo = page.Part("Logo", Middle(), (1000, 300)).Turns(Middle(up: 480), Middle(up: 270));
        var name = logo.Title("Kestrane", Middle(), 190);
        name.IsVerbatim = true;
        logo.Add(new LogoIntroAnimator(null, name.Node, logo.Picture("Icons/Feather", Middle(right: 380, up: 110), 150).Node));
        page.Button(Skin.Gold, "Play", Middle(), () => CUtils.LoadScene(3), 640, 210)
            .Node.Turns(Middle(up: -120), Middle(up: -30));
        var row = page.Part("Friends", Middle(), (720, 160)).Turns(Middle(up: -460), Middle(up: -320));
        row.RoundButton("Icons/ThumbUp", Left(60), OnSocialClick, 160);
        row.RoundButton("Icons/Megaphone", Middle(), friends.OnShareGameClick, 160);
        row.RoundButton("Icons/LoveLetter", Right(60), friends.OnInviteFriendClick, 160);
    }

    static void OnSocialClick()
    {
        var config = ConfigController.Config;
        if (SocialPlatform.IsLoggedIn || !config.enableFacebookFeatures)
            CUtils.LikeFacebookPage(config.facebookPageID);
        else
            FacebookController.Instance.LoginFacebook();
    }
}
