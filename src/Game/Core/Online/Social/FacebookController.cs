using Kestrane.Game.Core.Classic;

namespace Kestrane.Game.Core.Online.Social;

/// <summary>Talks to the social platform: sign-in, the list of friends, invitations and sharing.</summary>
public partial class FacebookController : Singleton<FacebookController>
{
    FriendList.Friend[] dataFriends = [];

    public Listeners OnFacebookInitComplete { get; } = new();

    public Listeners OnFacebookLoginComplete { get; } = new();

    public Listeners OnShareLinkComplete { get; } = new();

    public Listeners OnAppRequestComplete { get; } = new();

    public Listeners<List<InvitableFriend>> OnGetInvitableFriendsComplete { get; } = new();

    /// <summary>Whether the friends are fetched as soon as the player is signed in.</summary>
    public bool HasInviteFriend { get; set; } = true;

    public string DirectRequestTitle { get; set; } = "Invite Friends";

    public string DirectRequestMessage { get; set; } = "Come and play Kestrane with me!";

    /// <summary>The recipients of the last direct request, separated by commas.</summary>
    public string DirectRequestTo { get; private set; } = "";

    /// <summary>What the player shares.</summary>
    public string LinkToShare { get; set; } = Settings.Current.StoreLink;

    /// <summary>The current page of invitable friends; empty until fetched, or if there are too few.</summary>
    public List<InvitableFriend> InvitableFriends { get; private set; } = [];

    public void LoginFacebook()
    {
        if (SocialPlatform.IsLoggedIn)
            OnLoggedIn();
        else if (SocialPlatform.IsInitialized)
            SocialPlatform.LogIn(LoginCallback, "public_profile", "email", "user_friends");
        else
            SocialPlatform.Init(answer => WhenGood(answer, LoginFacebook));
    }

    /// <summary>
    /// The range of friends on a page. If the last page is too short for an invitation, paging wraps to the first.
    /// </summary>
    public static Range PageOf(int friends, int offset)
    {
        var start = offset * CommonConst.MAX_INVITE_FRIEND;
        if (friends < start + CommonConst.MIN_INVITE_FRIEND)
            start = 0;
        return friends < CommonConst.MIN_INVITE_FRIEND ? 0..0 : start..Math.Min(start + CommonConst.MAX_INVITE_FRIEND, friends);
    }

    /// <summary>Fetches the friends that can be invited next.</summary>
    public void GetInvitableFriends()
    {
        const string question = "me/invitable_friends?fields=id,name,picture.height(100).width(100)&limit=5000";
        if (dataFriends.Length > 0)
            BuildPage();
        else
            SocialPlatform.Get(question, answer => WhenGood(answer, () =>
            {
                dataFriends = Json.Read<FriendList>(answer.RawResult)!.data;
                SaveFriendsForMap();
                BuildPage();
            }));
    }

    /// <summary>Lets the player choose whom to invite; false when the friends have to be fetched first.</summary>
    public bool CustomInviteFriends()
    {
        if (InvitableFriends.Count == 0)
        {
            GetInvitableFriends();
            return false;
        }
        if (DialogController.Instance.GetDialog(DialogType.InviteFriends) is InviteFriendsDialog dialog)
        {
            dialog.Build(InvitableFriends);
            DialogController.Instance.ShowDialog(dialog, DialogShow.STACK);
        }
        return true;
    }

    /// <summary>Invites friends, whose identifiers are separated by commas.</summary>
    public void InviteFriends(string recipients)
    {
        DirectRequestTo = recipients;
        var to = DirectRequestTo.Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (to.Length == 0)
            return;
        SocialPlatform.AppRequest(DirectRequestTitle, DirectRequestMessage, to, answer => WhenGood(answer, () =>
        {
            FacebookUtils.InvitableOffset++;
            GetInvitableFriends();
            OnAppRequestComplete.Raise();
        }));
    }

    public void ShareLink() =>
        SocialPlatform.ShareLink(LinkToShare, answer => WhenGood(answer, OnShareLinkComplete.Raise));

    protected virtual void OnLoggedIn()
    {
        OnFacebookLoginComplete.Raise();
        if (HasInviteFriend && dataFriends.Length == 0)
            GetInvitableFriends();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnShareLinkComplete.Add(FacebookManager.PayShare, this);
        SocialPlatform.OnGameShown.Add(static isShown => Log.Info($"Is game showing? {isShown}"), this);
    }

    protected override void OnStart() =>
        SocialPlatform.Init(answer =>
        {
            answer.WriteLog();
            OnFacebookInitComplete.Raise();
            Log.Info($"FB.Init completed: Is user logged in? {SocialPlatform.IsLoggedIn}");
            if (SocialPlatform.IsLoggedIn)
                OnLoggedIn();
        });

    static void WhenGood(SocialAnswer answer, Action then)
    {
        answer.WriteLog();
        if (answer.IsGood)
            then();
        else if (answer.Error is not null)
            Toast.ShowMessage("Your friends cannot be reached right now.");
    }

    void LoginCallback(SocialAnswer answer)
    {
        Log.Info("LoginCallback");
        WhenGood(answer, OnLoggedIn);
    }

    void BuildPage()
    {
        var page = dataFriends[PageOf(dataFriends.Length, FacebookUtils.InvitableOffset)];
        if (page.Length == 0)
            return;
        InvitableFriends =
            [.. from friend in page
                select new InvitableFriend { Id = friend.id, Name = friend.name, AvatarUrl = friend.picture.data.url }];
        OnGetInvitableFriendsComplete.Raise(InvitableFriends);
    }

    /// <summary>Picks, once, the friends shown on the level map and their skill.</summary>
    void SaveFriendsForMap()
    {
        if (FacebookUtils.FriendAvatarUrls.Count > 0)
            return;
        var friends = dataFriends.ToArray();
        Rng.Shared.Shuffle(friends);
        FacebookUtils.FriendAvatarUrls =
            [.. friends.Take(CommonConst.MAX_FRIEND_IN_MAP).Select(friend => friend.picture.data.url)];
        FacebookUtils.FriendLevels = [.. CommonConst.START_FRIEND_LEVELS];
        foreach (var (index, level) in FacebookUtils.FriendLevels.Index())
        {
            var scores = Enumerable.Range(1, level - 1).Select(_ => Rng.Shared.Range(100, 300) * 10);
            FacebookUtils.SetFriendScores(index, CUtils.BuildStringFromCollection(scores));
        }
    }
}
