/*
 * Stands in for Play Games by logging a warning and giving an empty answer.
 */
using Kestrane.Services.Cloud;

namespace Kestrane.Game.Dormant.Core.Online.Accounts.Providers;

/// <summary>Play Games signs nobody in here: it answers without a credential.</summary>
public sealed class PlayGamesCredentialProvider : CredentialProvider<PlayGamesCredentialProvider>
{
    public override string GetProviderId()
    {
        // Answers with an empty id, where the Game Center provider throws.
        Warning("Play Games signing not supported on this platform.");
        return "";
    }

    public override void AcquireCredential(Action<Credential?> onSuccess, Action onFail)
    {
        Warning("Play Games signin not supported on this platform.");
        // Success with null, never onFail, so callers must check the credential.
        onSuccess(null);
    }
}
