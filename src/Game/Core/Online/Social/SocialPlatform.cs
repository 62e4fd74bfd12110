using Kestrane.Services;

namespace Kestrane.Game.Core.Online.Social;

/// <summary>
/// The social platform's in-game dialogs. Nothing is sent in the player's name without their confirmation. Every request
/// calls back in a later frame.
/// </summary>
static class SocialPlatform
{
    static readonly PerGame<bool> isInitialized = new(() => false);

    /// <summary>Raised with false when the platform covers the game, and with true when the game is visible again.</summary>
    public static readonly Signal<bool> OnGameShown = new();

    public static bool IsInitialized => isInitialized.Value;

    public static bool IsLoggedIn => IsInitialized && SocialService.IsSignedIn;

    public static void Init(Action<SocialAnswer> done) =>
        SocialService.Start().ThenOnMain(start =>
        {
            isInitialized.Value = start.IsCompletedSuccessfully;
            done(AnswerOf(start));
        });

    /// <summary>Asks the player to sign in and to grant some permissions.</summary>
    public static void LogIn(Action<SocialAnswer> done, params string[] permissions)
    {
        const string message = "All friends here are made up, and nothing leaves this device.";
        Ask("Friends", "Avatars/Fox", message, "Play with friends", () => SocialService.SignIn(permissions), done);
    }

    public static void Get(string path, Action<SocialAnswer> done) =>
        SocialService.Get(path).ThenOnMain(answer =>
            done(answer.Exception is { } failure ? new("", failure.InnerException!.Message) : new(answer.Result)));

    public static void AppRequest(
        string title, string message, string[] recipients, Action<SocialAnswer> done, string details = "")
    {
        var request = $"{message} {details}".Trim();
        Ask(title, "Icons/LoveLetter", message, "Send", () => SocialService.Send("request", request, recipients), done);
    }

    public static void ShareLink(string link, Action<SocialAnswer> done)
    {
        const string message = "I love playing Kestrane. Come and find words with me!";
        Ask("Tell your friends", "Icons/Megaphone", message, "Send", () => SocialService.Send("share", link, []), done);
    }

    public static void Await(Task sending, Action<SocialAnswer> done) => sending.ThenOnMain(sent => done(AnswerOf(sent)));

    static void Ask(string title, string picture, string message, string yes, Func<Task> act, Action<SocialAnswer> done) =>
        new SocialSheet(title, picture, message, yes, agrees =>
        {
            if (agrees)
                Await(act(), done);
            else
                done(new("", Cancelled: true));
        }).Open();

    static SocialAnswer AnswerOf(Task task) => new("{}", task.Exception?.InnerException!.Message);
}
