namespace Kestrane.Services;

/// <summary>Signs players in. Here there is one account, that of this installation.</summary>
public static class AccountService
{
    /// <summary>Signs the player in without asking for a name, and tells the account's identifier.</summary>
    public static async Task<string> SignIn()
    {
        await LocalServices.Current.Accounts.AnswerFromAfar();
        return InstallationIds.Of("account");
    }
}
