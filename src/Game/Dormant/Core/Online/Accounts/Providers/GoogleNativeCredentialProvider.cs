using Kestrane.Services.Cloud;

namespace Kestrane.Game.Dormant.Core.Online.Accounts.Providers;

/// <summary>Asks the device for a Google account. A second request takes over the picker that is open.</summary>
public sealed class GoogleNativeCredentialProvider : CredentialProvider<GoogleNativeCredentialProvider>
{
    (Action<Credential?> OnSuccess, Action OnFail)? request;

    public override string GetProviderId() => AccountService.GoogleProviderId;

    public override void AcquireCredential(Action<Credential?> onSuccess, Action onFail)
    {
        var isAsking = request is not null;
        request = (onSuccess, onFail);
        if (isAsking)
            return;
        AccountPicker.Show("Google", idToken =>
        {
            if (idToken is null)
                OnNativeSignInFailure(AccountPicker.Cancelled);
            else
                OnNativeSignInSuccess(idToken);
        });
    }

    void OnNativeSignInSuccess(string idToken)
    {
        Info("Received native success response.");
        TakeRequest().OnSuccess(new(GetProviderId(), idToken));
    }

    // Here only the player can make it fail, which is no error of the game's.
    void OnNativeSignInFailure(string error)
    {
        Info("Received native failure response.");
        Warning($"Google Native Sign-in failed: {error}");
        TakeRequest().OnFail();
    }

    (Action<Credential?> OnSuccess, Action OnFail) TakeRequest()
    {
        var latest = request!.Value;
        request = null;
        return latest;
    }
}
