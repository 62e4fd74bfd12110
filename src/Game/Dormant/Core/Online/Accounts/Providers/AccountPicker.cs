namespace Kestrane.Game.Dormant.Core.Online.Accounts.Providers;

/// <summary>A desktop has no account picker of Google's or Apple's, so this one offers two made-up accounts.</summary>
static class AccountPicker
{
    public const string Cancelled = "The player has chosen no account.";

    const string First = "Robin";
    const string Second = "Sasha";

    /// <param name="platform">The picker's title.</param>
    /// <param name="answer">Is told the account's name, or null when the player has chosen none.</param>
    public static void Show(string platform, Action<string?> answer)
    {
        var (question, cancel) = (LocalizationManager.Find("Choose an account"), LocalizationManager.Find("Cancel"));
        SystemCard.Show(platform, question ?? "", First, cancel ?? "Cancel", Second, canCancel: true, isVerbatim: true)
            .OnClosed.Add(choice => answer(choice switch
            {
                DialogAnswer.Yes => First,
                DialogAnswer.Neutral => Second,
                _ => null,
            }));
    }
}
