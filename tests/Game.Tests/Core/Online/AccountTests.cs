/*
 * Checks two promises of the account code: writing waits for a locked accounts file without
 * blocking the game, and sign-in listeners are told the outcome in a fixed way.
 */
using Kestrane.Game.Core.Online.Accounts;
using Kestrane.Services.Cloud;

namespace Kestrane.Game.Tests.Core.Online;

public class AccountTests
{
    [Fact]
    public void Accounts_that_a_synchronising_tool_holds_are_written_after_it_and_stop_no_frame()
    {
        using var stage = WordStage.Start(configuration: "\"SaveConfig\": { \"mode\": 1, \"saveEndpoint\": \"trial\" }").Seconds(1);
        var file = Path.Combine(stage.DataFolder, "cloud", "accounts.json");
        SafeFile.Delete(file);
        Task renewing;
        // FileMode.Open requires the lock file to exist already, so the start above has to have
        // created it.
        using (File.Open(file + ".lock", FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            renewing = AccountService.Renew();
            // The stage runs for a second while the task is still pending, which shows that the
            // wait holds up no frame.
            stage.Seconds(1);
            Assert.False(renewing.IsCompleted);
        }
        stage.Seconds(0.1);
        Assert.Equal((true, true), (renewing.IsCompletedSuccessfully, File.Exists(file)));
    }

    [Fact]
    public void A_listener_that_comes_after_the_outcome_is_answered_at_once_and_not_kept()
    {
        using var stage = WordStage.Start();
        List<string> told = [];
        AuthController.OnSignIn += (_, _) => told.Add("early");
        AuthController.Instance.SignInAnonymously();
        stage.Seconds(0.2);
        AuthController.OnSignIn += (_, _) => told.Add("late");
        AccountService.SignOut();
        stage.Seconds(0.2);
        AuthController.Instance.SignInAnonymously((isSignedIn, _) => told.Add($"asked: {isSignedIn}"));
        stage.Seconds(0.2);
        // The late listener hears the earlier outcome once and is missing after the second
        // sign-in, where the caller's own callback comes before the early listener.
        Assert.Equal(["early", "late", "asked: True", "early"], told);
    }
}
