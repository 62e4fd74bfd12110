namespace Kestrane.Game.Core.Social;

/// <content>
/// What needs the permission to publish. The platform here gives it to nobody, and answers as if nobody were signed in.
/// </content>
public partial class FacebookController
{
    /// <summary>Asks for the permission.</summary>
    public void CallFBLoginForPublish() => LoginFacebook();

    /// <summary>Notes what the player has allowed.</summary>
    public void SaveUserPermission() => Refuse(nameof(SaveUserPermission));

    public void PostScore(int score) => Refuse(nameof(PostScore));

    public void DeleteScore() => Refuse(nameof(DeleteScore));

    /// <summary>Tells the player's score on the platform; -1 when there is none.</summary>
    public void GetScore(Action<int> done) => done(-1);

    /// <summary>Lets the player choose friends in the platform's own way, which is the game's here.</summary>
    public void CallAppRequestAsFriendSelector() => CustomInviteFriends();

    static void Refuse(string what) => Log.Info($"[Social] {what}: not signed in");
}
