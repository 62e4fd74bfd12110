/*
 * Turns the account service's reports into a state, events and a remembered user id. OnCreated
 * subscribes and queues a first check; each report starts a coroutine that waits for Firebase,
 * compares the service's user with the session, and accepts the user or records a sign-out. The
 * static members share one Session, so requests and event accessors work on the same values.
 */
using System.Collections;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Services.Cloud;

namespace Kestrane.Game.Core.Online.Accounts;

/// <summary>Knows who is signed in, which cloud saves need. It follows the account service from its first use on.</summary>
public sealed partial class AuthController : Singleton<AuthController>
{
    const string KeyRemoteUserId = "auth-userIdRemote";
    const int NewAccountMilliseconds = 2000;

    static readonly PerGame<Session> session = new(() => new());

    public static Signal<SignInMethod> OnCredentialLinked { get; } = new();

    public static AuthState State
    {
        get => session.Value.State;
        set => session.Value.State = value;
    }

    public static string UserId => AccountService.CurrentUser?.UserId ?? "firebase_user_unavailable";

    /// <summary>How the latest request signs the player in.</summary>
    internal static SignInMethod Method
    {
        get => session.Value.Method;
        set => session.Value.Method = value;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        AccountService.OnStateChanged.Add(OnAuthStateChanged, this);
        MainThreadDispatcher.Enqueue(OnAuthStateChanged); // Somebody may be signed in from an earlier run.
    }

    void OnAuthStateChanged() => this.Run(HandleAuthChangeAfterDependencies());

    /// <summary>
    /// The user is read after the wait, so reports that pile up meanwhile see the latest account.
    /// The first one accepts it; the others find the same id and raise only OnStateUpdate.
    /// </summary>
    static IEnumerator HandleAuthChangeAfterDependencies()
    {
        while (!QVFirebaseController.IsInitialized)
            yield return null;
        if (AccountService.CurrentUser is { } user)
        {
            // Raised before AcceptUser, so at a new sign-in its listeners still read the old
            // State.
            session.Value.OnStateUpdate.Raise(true, Method);
            if (State != AuthState.SignedIn || user.UserId != session.Value.UserId)
                AcceptUser(user);
        }
        else if (State == AuthState.SignedIn)
        {
            Log.Info("Auth state changed: signed out");
            State = AuthState.NotSignedIn;
            session.Value.OnSignOut.Raise(true);
        }
    }

    static void AcceptUser(Account user)
    {
        var current = session.Value;
        (current.State, current.UserId) = (AuthState.SignedIn, user.UserId);
        SessionInfo.Set(KeyRemoteUserId, user.UserId);
        Log.Info($"User signed in successfully: {user.DisplayName} ({user.UserId})");
        // An empty known id means a first account, so both flags become true. For the account seen
        // last, the block is skipped and the flags keep their values.
        if (QVPrefs.GetString(KeyRemoteUserId) is var known && known != user.UserId)
        {
            (current.AccountChanged, current.FirstLocalSignIn) = (true, known.Length == 0);
            // Creation and latest sign-in 1500 ms apart count as a new account; 2000 ms apart do
            // not.
            current.IsNewUser = Math.Abs(user.LastSignInTimestamp - user.CreationTimestamp) < NewAccountMilliseconds;
            QVPrefs.SetString(KeyRemoteUserId, user.UserId);
            FirebaseLog.SetKey("uid", user.UserId);
        }
        // Comes last, so that listeners find the state and flags already up to date.
        current.OnSignIn.Raise(true, Method);
    }

    sealed class Session
    {
        public AuthState State { get; set; }

        public SignInMethod Method { get; set; }

        public string? UserId { get; set; }

        public bool AccountChanged { get; set; }

        public bool FirstLocalSignIn { get; set; }

        public bool IsNewUser { get; set; }

        public Listeners<bool, SignInMethod> OnSignIn { get; } = new();

        public Listeners<bool, SignInMethod> OnStateUpdate { get; } = new();

        public Listeners<bool> OnSignOut { get; } = new();
    }
}
