/*
 * Signs in, links and changes accounts, and checks which of these keep the user's id and who is
 * told of them. Requests are answered only while the stage runs, so each step lets some time pass
 * before it looks.
 */
using Kestrane.Game.Core.Accounts;
using Kestrane.Services.Cloud;

namespace Kestrane.Game.Tests.Core;

public class AccountTests
{
    [Fact]
    public void The_account_stays_through_restarts_a_cancelled_request_and_linking()
    {
        using var stage = WordStage.Start(configuration: "\"SaveConfig\": { \"mode\": 1, \"saveEndpoint\": \"trial\" }");
        var user = AuthController.UserId;
        Assert.True(AuthController.FirstLocalSignIn && AuthController.IsNewUser);
        stage.Restart().UntilSeen("Level 1");
        Assert.Equal((user, false), (AuthController.UserId, AuthController.AccountChanged));

        // Cancelling and then choosing an account must both leave the player signed in as the same
        // user, since Google is only linked to the account that is there.
        List<AuthFailureReason> answers = [];
        foreach (var choice in (string[])["Cancel", "Robin"])
        {
            AuthController.Instance.SignInWithGoogle((_, reason) => answers.Add(reason));
            stage.Seconds(0.5).Tap(choice).Seconds(0.5);
            Assert.Equal((AuthState.SignedIn, user), (AuthController.State, AuthController.UserId));
        }
        Assert.Equal([AuthFailureReason.CRED_FAILED, AuthFailureReason.NONE], answers);
        Assert.Equal("google.com", AccountService.CurrentUser!.Providers.Single().ProviderId);

        // Here the choice leads to another account, so the id changes and AccountChanged tells it.
        AuthController.Instance.SignInWithApple();
        stage.Seconds(0.5).Tap("Sasha").Seconds(0.5);
        Assert.True(AuthController.AccountChanged && AuthController.UserId != user);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_listener_that_comes_after_the_outcome_is_answered_at_once_and_not_kept()
    {
        using var stage = WordStage.Start();
        List<string> told = [];
        AuthController.OnSignIn += (_, _) => told.Add("early");
        AuthController.Instance.SignInAnonymously();
        stage.Seconds(0.2);
        // The sign-in is over by now, so this listener is called at once. The second sign-in
        // reaches only the early one, which makes three entries in all.
        AuthController.OnSignIn += (_, _) => told.Add("late");
        AccountService.SignOut();
        stage.Seconds(0.2);
        AuthController.Instance.SignInAnonymously();
        stage.Seconds(0.2);
        Assert.Equal(["early", "late", "early"], told);
    }
}
