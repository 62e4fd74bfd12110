/*
 * Debug options that start the account flows by hand. Sign-in and unlinking go straight to
 * AuthController, while the linking options hand a provider to Link, which asks it for a
 * credential and reports the outcome back to AuthController.
 */
using Kestrane.Game.Core.Online.Accounts;
using Kestrane.Game.Dormant.Core.Online.Accounts.Providers;

namespace Kestrane.Game.Dormant.Core.Online.Accounts;

/// <summary>Lets testers use the accounts of the platforms.</summary>
static class LinkingOptions
{
    const string Category = "Account";

    [DebugOption(Category)]
    static void SignInWithGoogle() => AuthController.Instance.SignInWithGoogle();

    [DebugOption(Category)]
    static void SignInWithApple() => AuthController.Instance.SignInWithApple();

    [DebugOption(Category)]
    static void UnlinkGoogle() => AuthController.Instance.UnlinkGoogleSignIn();

    [DebugOption(Category)]
    static void UnlinkApple() => AuthController.Instance.UnlinkAppleSignIn();

    [DebugOption(Category, "Link Google (web)")]
    static void LinkGoogleOnTheWeb() => Link(GoogleOauthCredentialProvider.Instance);

    [DebugOption(Category, "Link Apple (native)")]
    static void LinkApple() => Link(AppleNativeCredentialProvider.Instance);

    [DebugOption(Category)]
    static void LinkPlayGames() => Link(PlayGamesCredentialProvider.Instance);

    [DebugOption(Category)]
    static void LinkGameCenter() => Link(GameCenterCredentialProvider.Instance);

    /// <summary>
    /// T is inferred from the instance passed in, so one method serves providers that share only
    /// the generic base. Game Center and Play Games succeed without a credential, so
    /// OnCredentialReceived gets null from them.
    /// </summary>
    static void Link<T>(CredentialProvider<T> provider)
        where T : CredentialProvider<T>, new() =>
        provider.AcquireCredential(
            credential => AuthController.Instance.OnCredentialReceived(credential, null),
            () => AuthController.Instance.OnGetCredentialFailed(null));
}
