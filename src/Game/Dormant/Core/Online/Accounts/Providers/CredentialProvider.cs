using Kestrane.Services.Cloud;

namespace Kestrane.Game.Dormant.Core.Online.Accounts.Providers;

/// <summary>Gets a credential from one account platform.</summary>
public abstract class CredentialProvider<T> : Singleton<T>
    where T : CredentialProvider<T>, new()
{
    const string Tag = "[Auth] ";

    /// <summary>What the account service calls this platform.</summary>
    public abstract string GetProviderId();

    /// <summary>Calls one of the two, unless a later request takes this one's place.</summary>
    public abstract void AcquireCredential(Action<Credential?> onSuccess, Action onFail);

    protected static void Error(string message) => Log.Error(Tag + message);

    protected static void Warning(string message) => Log.Warning(Tag + message);

    protected static void Info(string message) => Log.Info(Tag + message);
}
