namespace Kestrane.Services;

/// <summary>
/// The social platform. Here the friends are invented and come from the content's "Data/Friends"; what the player sends them is
/// only recorded.
/// </summary>
public static class SocialService
{
    const string SignedInKey = "social-signed-in";
    const string MayPublishKey = "social-may-publish";
    const string ScoreKey = "social-score";
    const string OwnPicture = """{ "data": { "url": "content:Avatars/Fox" } }""";

    public static bool IsSignedIn => Preferences.GetInt(SignedInKey) == 1;

    static bool MayPublish => Preferences.GetInt(MayPublishKey) == 1;

    static string Permissions =>
        $$"""{ "data": [{ "permission": "publish_actions", "status": "{{(MayPublish ? "granted" : "declined")}}" }] }""";

    static string Scores =>
        Preferences.Has(ScoreKey) ? $$"""{ "data": [{ "score": {{Preferences.GetInt(ScoreKey)}} }] }""" : """{ "data": [] }""";

    /// <summary>Completes when the platform is ready.</summary>
    public static Task Start() => LocalServices.Current.Social.AnswerOnline();

    public static async Task SignIn(params string[] permissions)
    {
        await LocalServices.Current.Social.AnswerOnline();
        Preferences.SetInt(SignedInKey, 1);
        if (permissions.Contains("publish_actions"))
            Preferences.SetInt(MayPublishKey, 1);
    }

    /// <summary>Publishes the player's score; null removes it.</summary>
    public static async Task SetScore(int? score)
    {
        await LocalServices.Current.Social.AnswerOnline();
        if (!MayPublish)
            throw new IOException("The player has not allowed the game to publish.");
        if (score is { } points)
            Preferences.SetInt(ScoreKey, points);
        else
            Preferences.Delete(ScoreKey);
    }

    /// <summary>Publishes a file, such as a picture, under a path of the platform.</summary>
    public static async Task Post(string path, byte[] content)
    {
        await LocalServices.Current.Social.AnswerOnline();
        if (!MayPublish)
            throw new IOException("The player has not allowed the game to publish.");
        ServiceRecords.Add("social", path, ("bytes", content.Length));
    }

    /// <summary>Queries the player's data by path, and returns the platform's JSON.</summary>
    public static async Task<string> Get(string path)
    {
        await LocalServices.Current.Social.AnswerOnline();
        var answer = !IsSignedIn ? null
            : path.StartsWith("me/invitable_friends") ? Resources.Text("Data/Friends")
            : path.StartsWith("/me/picture") ? OwnPicture
            : path == "/me/permissions" ? Permissions
            : path == "/me/scores" ? Scores
            : null;
        return answer ?? throw new IOException("The player is not signed in, or the platform does not know that.");
    }

    /// <summary>Sends a request to friends, or shares a post with everybody.</summary>
    public static async Task Send(string kind, string what, IReadOnlyCollection<string> recipients)
    {
        await LocalServices.Current.Social.AnswerOnline();
        ServiceRecords.Add("social", kind, ("what", what), ("recipients", recipients.Count));
    }
}
