/*
 * Carries a tap on share or invite through sign-in and the fetching of friends, using
 * PendingAction to remember what was asked while an answer is awaited. A signed-in player goes
 * straight to FacebookController; otherwise its login event resumes the action through OnSignedIn,
 * and its friends event resumes an invitation through OnFriendsKnown. The reward runs separately:
 * the controller registers PayShare for its share event, so paying needs no instance of this
 * component.
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Player.Economy;

namespace Kestrane.Game.Core.Online.Social;

/// <summary>Handles the share and invite buttons, signing the player in first if needed.</summary>
public sealed class FacebookManager : Component
{
    /// <summary>Coins for a share.</summary>
    public const int SHARE_RUBY = 5;

    /// <summary>Seconds between two rewarded shares.</summary>
    public const int SHARE_PERIOD = 86400;

    const string ShareAction = "share_facebook";

    static FacebookController Controller => FacebookController.Instance;

    /// <summary>What to do once the player is signed in: "share", "invite" or nothing.</summary>
    public string PendingAction { get; private set; } = "";

    public void OnShareGameClick()
    {
        // The wait is the period less the time since the last paid share: 80000 seconds after it,
        // 6400 remain, which WaitText gives as 2 hours.
        if (!CUtils.IsActionAvailable(ShareAction, SHARE_PERIOD))
            Toast.ShowMessage(WaitText(SHARE_PERIOD - CUtils.GetActionDeltaTime(ShareAction)));
        else if (SocialPlatform.IsLoggedIn)
            Controller.ShareLink();
        else
            SignInTo("share");
    }

    public void OnInviteFriendClick()
    {
        if (!SocialPlatform.IsLoggedIn)
            SignInTo("invite");
        else if (!Controller.CustomInviteFriends())
            PendingAction = "invite";
    }

    /// <summary>Pays for a share that was sent, also when the buttons are gone by then.</summary>
    public static void PayShare()
    {
        // Checked again here because the controller raises its share event for each successful
        // share, whether or not the period has passed.
        if (!CUtils.IsActionAvailable(ShareAction, SHARE_PERIOD))
            return;
        // The new waiting period and the coins belong together, so both are set in one
        // transaction.
        SaveTransaction.Run(() =>
        {
            CUtils.SetActionTime(ShareAction);
            CurrencyController.CreditBalance(SHARE_RUBY);
        });
        Sound.Play("Coins");
        Toast.ShowMessage($"You've received {SHARE_RUBY} coins");
    }

    protected override void OnStart()
    {
        Controller.OnFacebookLoginComplete.Add(OnSignedIn, this);
        Controller.OnGetInvitableFriendsComplete.Add(_ => OnFriendsKnown(), this);
    }

    static string WaitText(double seconds)
    {
        var (hours, minutes) = (Math.Round(seconds / 3600), Math.Round(seconds / 60));
        // The unit depends on the unrounded seconds and the wording on the rounded count: 5000 is
        // 1.39 hours and reads "an hour", 90 is 1.5 minutes and reads "2 minutes", and exactly
        // 3600 still reads "60 minutes".
        return seconds switch
        {
            > 3600 when hours == 1 => "Please wait an hour for the next share",
            > 3600 => $"Please wait {hours} hours for the next share",
            > 60 when minutes == 1 => "Please wait a minute for the next share",
            > 60 => $"Please wait {minutes} minutes for the next share",
            _ when Math.Round(seconds) == 1 => "Please wait a second for the next share",
            _ => $"Please wait {Math.Round(seconds)} seconds for the next share",
        };
    }

    void SignInTo(string action)
    {
        PendingAction = action;
        Controller.LoginFacebook();
    }

    void OnSignedIn()
    {
        if (PendingAction == "share")
        {
            // Cleared before sharing, so that a later sign-in does not share again.
            PendingAction = "";
            Controller.ShareLink();
        }
        else
        {
            OnFriendsKnown();
        }
    }

    void OnFriendsKnown()
    {
        // CustomInviteFriends returns false while no page of friends is ready and requests one, so
        // the action stays pending until the friends event leads here again.
        if (PendingAction == "invite" && Controller.CustomInviteFriends())
            PendingAction = "";
    }
}
