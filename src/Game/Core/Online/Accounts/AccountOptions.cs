/*
 * Shows and changes the account without keeping anything itself. Signing in goes through
 * AuthController, which notes the method and handles a failure; signing out goes straight to the
 * service, whose report then moves the controller's state.
 */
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
    static void SignOut() => AccountService.SignOut();
}
