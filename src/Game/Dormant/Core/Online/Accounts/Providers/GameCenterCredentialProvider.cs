using Kestrane.Services.Cloud;

namespace Kestrane.Game.Dormant.Core.Online.Accounts.Providers;

/// <summary>Game Center signs nobody in here: it answers without a credential.</summary>
public sealed class GameCenterCredentialProvider : CredentialProvider<GameCenterCredentialProvider>
{
    public override string GetProviderId() => throw new NotSupportedException("Game Center has no provider id.");

    public override void AcquireCredential(Action<Credential?> onSuccess, Action onFail)
    {
        Warning("GameCenter sign in not supported on this platform.");
        onSuccess(null);
    }
}
