using Kestrane.Game.Core.Online.Accounts.Providers;
using Kestrane.Game.Dormant.Core.Online.Accounts.Providers;
using Kestrane.Services.Cloud;

namespace Kestrane.Game.Core.Online.Accounts;

/// <summary>The account as testers see and change it; players have no screen for it.</summary>
static class AccountOptions
{
    const string Category = "Account";

    [DebugOption(Category)]
    static string SignInState => $"{AuthController.State}";

    [DebugOption(Category)]
    static string UserId => AuthController.UserId;

    [DebugOption(Category)]
    static string Providers =>
        string.Join(", ", AccountService.CurrentUser?.Providers.Select(each => $"{each.ProviderId} ({each.Name})") ?? []);

    [DebugOption(Category)]
    static void SignInAnonymously() => AuthController.Instance.SignInAnonymously();

    [DebugOption(Category)]
    static void SignInWithGoogle() => AuthController.Instance.SignInWithGoogle();

    [DebugOption(Category)]
    static void SignInWithApple() => AuthController.Instance.SignInWithApple();

    [DebugOption(Category)]
    static void UnlinkGoogle() => AuthController.Instance.UnlinkGoogleSignIn();

    [DebugOption(Category)]
    static void UnlinkApple() => AuthController.Instance.UnlinkAppleSignIn();

    [DebugOption(Category)]
    static void SignOut() => AccountService.SignOut();

    [DebugOption(Category, "Link Google (web)")]
    static void LinkGoogleOnTheWeb() => Link(GoogleOauthCredentialProvider.Instance);

    [DebugOption(Category, "Link Apple (native)")]
    static void LinkApple() => Link(AppleNativeCredentialProvider.Instance);

    [DebugOption(Category)]
    static void LinkPlayGames() => Link(PlayGamesCredentialProvider.Instance);

    [DebugOption(Category)]
    static void LinkGameCenter() => Link(GameCenterCredentialProvider.Instance);

    static void Link<T>(CredentialProvider<T> provider)
        where T : CredentialProvider<T>, new() =>
        provider.AcquireCredential(
            credential => AuthController.Instance.OnCredentialReceived(credential, null),
            () => AuthController.Instance.OnGetCredentialFailed(null));
}
