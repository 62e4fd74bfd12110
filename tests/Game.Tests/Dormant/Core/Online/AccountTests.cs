/*
 * Tests signing in, linking and unlinking through AuthController, the native Google and Apple
 * credential providers beneath it, and the report of the tracking prompt. Requests answer through
 * callbacks, so the tests let simulated time run, tap a name in the picker and let time run again
 * before they look at the answers. AuthController is read through static members and its Instance,
 * so the order of requests within a test counts.
 */
using System.Security.Authentication;
using Kestrane.Game.Core.Online.Accounts;
using Kestrane.Game.Dormant.Core.Commerce.Ads;
using Kestrane.Game.Dormant.Core.Online.Accounts;
using Kestrane.Game.Dormant.Core.Online.Accounts.Providers;
using Kestrane.Game.Dormant.Core.Online.Accounts.Tracking;
using Kestrane.Services;
using Kestrane.Services.Cloud;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Tests.Dormant.Core.Online;

public class AccountTests
{
    [Fact]
    public void The_account_stays_through_restarts_a_cancelled_request_and_linking()
    {
        using var stage = WordStage.Start(configuration: "\"SaveConfig\": { \"mode\": 1, \"saveEndpoint\": \"trial\" }");
        var user = AuthController.UserId;
        // Only the first run is a first sign-in; after the restart the same user ID must come back
        // and not count as a changed account.
        Assert.True(AuthController.FirstLocalSignIn && AuthController.IsNewUser);
        stage.Restart().UntilSeen("Level 1");
        Assert.Equal((user, false), (AuthController.UserId, AuthController.AccountChanged));

        List<AuthFailureReason> answers = [];
        // Cancelling answers CRED_FAILED and choosing Robin answers NONE. Both leave the player
        // signed in under the same ID, since the second links Google to the existing account.
        foreach (var choice in (string[])["Cancel", "Robin"])
        {
            AuthController.Instance.SignInWithGoogle((_, reason) => answers.Add(reason));
            stage.Seconds(0.5).Tap(choice).Seconds(0.5);
            Assert.Equal((AuthState.SignedIn, user), (AuthController.State, AuthController.UserId));
        }
        Assert.Equal([AuthFailureReason.CRED_FAILED, AuthFailureReason.NONE], answers);
        Assert.Equal("google.com", AccountService.CurrentUser!.Providers.Single().ProviderId);

        // This sign-in ends in another account, so the ID must differ and AccountChanged be set.
        AuthController.Instance.SignInWithApple();
        stage.Seconds(0.5).Tap("Sasha").Seconds(0.5);
        Assert.True(AuthController.AccountChanged && AuthController.UserId != user);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_request_that_the_service_cancels_is_answered_as_cancelled()
    {
        using var stage = WordStage.Start().Expect("cancel");
        // The sign-in comes before Cancels is set, so it goes through and there is an account for
        // the requests below to work on.
        AuthController.Instance.SignInAnonymously();
        stage.Seconds(0.2);
        LocalServices.Current.Accounts.Cancels = true;
        // The list holds objects because unlinking and signing in answer with different enums.
        List<object> answers = [];
        AuthController.Instance.UnlinkGoogleSignIn((_, reason) => answers.Add(reason));
        AuthController.Instance.SignInWithCredential(new("google.com", "Robin"), (_, reason) => answers.Add(reason));
        AuthController.Instance.SignInWithGoogle((_, reason) => answers.Add(reason));
        // Only the last request needs a choice; the one before it brings its credential along.
        stage.Seconds(0.5).Tap("Robin").Seconds(0.5);
        Assert.Equal([UnlinkFailureReason.CANCELLED, AuthFailureReason.CANCELLED, AuthFailureReason.CANCELLED], answers);
        // Each of the three requests must leave one line in the error log.
        Assert.Equal(3, stage.Errors.Count(line => line.Contains("cancel")));
    }

    [Fact]
    public void The_one_answer_of_the_native_Google_picker_goes_to_the_later_request()
    {
        using var stage = WordStage.Start();
        List<string> told = [];
        // Both requests are made before any time runs, so the second one arrives while the first
        // is still unanswered.
        foreach (var request in (string[])["first", "second"])
            GoogleNativeCredentialProvider.Instance.AcquireCredential(found => told.Add($"{request} {found?.Name}"), () => { });

        stage.Seconds(0.5).Tap("Robin").Seconds(0.5);

        // One tap gives one answer, to the second request, and no other picker may be left open.
        Assert.Equal(("second Robin", false), (Assert.Single(told), stage.Sees("Robin")));
    }

    [Fact]
    public void Each_native_Apple_token_is_good_for_its_own_request_only()
    {
        using var stage = WordStage.Start();
        var apple = AppleNativeCredentialProvider.Instance;
        List<(Credential? Credential, string Nonce)> answers = [];
        for (var request = 0; request < 2; request++)
        {
            // The nonce is read inside the callback, while Token still belongs to the request
            // being answered; read after the loop, both entries would show the later nonce.
            apple.AcquireCredential(credential => answers.Add((credential, apple.Token!.Nonce)), () => { });
            stage.Seconds(0.5).Tap("Sasha").Seconds(0.5);
        }

        Assert.All(answers, answer => Assert.Equal(new("apple.com", "Sasha"), answer.Credential));
        Assert.NotEqual(answers[0].Nonce, answers[1].Nonce);
        // A token checked against a nonce other than its own must be refused.
        Assert.Throws<AuthenticationException>(() => apple.Token!.ToCredential("apple.com", "other"));
    }

    [Theory]
    [InlineData(Allowed.Everything, "approved access")]
    [InlineData(Allowed.Nothing, "denied access")]
    public void The_tracking_prompt_reports_what_the_player_has_allowed(Allowed allowed, string report)
    {
        using var stage = WordStage.Start(level: 3);
        // The choice is stored before the prompt opens. Both cases tap the same button, so the
        // report can follow only from what is stored.
        ConsentService.Store(allowed);
        new DataTrackingPopup(TrackingPromptStyle.Statistic).Open();

        stage.Seconds(0.5).Tap("Continue");

        Assert.StartsWith(report, stage.LogOf("The user has ").Single());
    }
}
