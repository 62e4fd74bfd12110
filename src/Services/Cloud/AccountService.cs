using System.Text.Json.Nodes;

namespace Kestrane.Services.Cloud;

/// <summary>
/// Signs players in. The accounts are stored in a file in the cloud folder. An anonymous sign-in gives the first one, so that
/// devices which share the folder belong to the same player.
/// </summary>
public static class AccountService
{
    public const string GoogleProviderId = "google.com";
    public const string AppleProviderId = "apple.com";

    const string UserKey = "account-signed-in";

    /// <summary>Raised in the frame after somebody signed in or out, or their account changed.</summary>
    public static readonly Signal OnStateChanged = new();

    static readonly PerGame<Account?> user = new(Restore);

    /// <summary>The signed-in account; it persists across runs, with or without a network.</summary>
    public static Account? CurrentUser => user.Value;

    static long Now => (long)(Time.UtcNow - DateTime.UnixEpoch).TotalMilliseconds;

    public static Task SignInAnonymously() =>
        CurrentUser is null ? Change(accounts => SignedIn(First(accounts))) : Task.CompletedTask;

    /// <summary>Switches to the account of a credential, creating it if needed.</summary>
    public static Task SignInWithCredential(Credential credential) =>
        Change(accounts =>
            OwnerOf(credential, accounts) is { } owner ? SignedIn(owner) : SignedIn(null) with { Providers = [credential] });

    public static Task Link(Credential credential) => Change(accounts =>
        OwnerOf(credential, accounts) is { } owner && owner.UserId != CurrentUser?.UserId
            ? throw new IOException("The credential belongs to another account.")
            : WithProviders(others => [.. others.Except([credential]), credential]));

    public static Task Unlink(string providerId) => Change(_ => WithProviders(linked =>
        linked.Any(each => each.ProviderId == providerId)
            ? [.. linked.Where(each => each.ProviderId != providerId)]
            : throw new IOException($"{providerId} is not linked.")));

    /// <summary>
    /// Makes sure that the player's other devices find the account, also after the cloud folder was deleted. A device that was
    /// started before the folder had arrived joins the account that was there first.
    /// </summary>
    public static Task Renew() => Change(accounts =>
    {
        var here = WithProviders(static linked => linked);
        var own = accounts.Find(each => each.UserId == here.UserId) ?? here;
        var chosen = own.Providers.Length == 0 && First(accounts) is { } first && first.CreationTimestamp < own.CreationTimestamp
            ? SignedIn(first)
            : own;
        string[] joined = [.. own.Joined, .. here.Joined, own.UserId];
        return chosen with { Joined = [.. chosen.Joined.Union(joined).Except([chosen.UserId])] };
    });

    public static void SignOut() => Become(null);

    static Account? First(List<Account> accounts) => accounts.MinBy(each => each.CreationTimestamp);

    static Account? OwnerOf(Credential credential, List<Account> accounts) =>
        accounts.Find(each => each.Providers.Contains(credential));

    static Account SignedIn(Account? known) =>
        known is null ? new(Guid.NewGuid().ToString("N"), Now, Now, []) : known with { LastSignInTimestamp = Now };

    static Account WithProviders(Func<Credential[], Credential[]> change) =>
        CurrentUser is { } current
            ? current with { Providers = change(current.Providers) }
            : throw new IOException("Nobody is signed in.");

    static async Task Change(Func<List<Account>, Account> choose)
    {
        await LocalServices.Current.Accounts.AnswerOnline();
        if (LocalServices.Current.Accounts.Cancels)
            throw new OperationCanceledException();
        var file = new SharedTree("accounts.json");
        await file.WaitForTurn();
        Become(file.Change(tree =>
        {
            // The saves of an account are stored in the database under its id.
            var chosen = choose(Json.ReadEntries<Account>(tree.Select(each => each.Value))
                .FindAll(each => RealtimeDatabase.CanBeKey(each.UserId)));
            tree[chosen.UserId] = JsonNode.Parse(Json.Write(chosen));
            return chosen;
        }));
    }

    static void Become(Account? account)
    {
        user.Value = account;
        Preferences.SetString(UserKey, account is null ? "" : Json.Write(account));
        MainThread.Post(OnStateChanged.Raise);
    }

    static Account? Restore()
    {
        Account? restored = null;
        Log.Guard("[Accounts]", () => restored = Json.Read<Account>(Preferences.GetString(UserKey)));
        return restored;
    }
}
