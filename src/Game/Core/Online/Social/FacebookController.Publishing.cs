/*
 * Publishes the player's scores and pictures of the window to the social platform, and asks for
 * the permission to do so. A good login leads on to SaveUserPermission, which stores what was
 * granted, and PostScore checks HasPublishActions before it sends. Replies arrive in callbacks,
 * and EntriesOf unpacks those that carry a list.
 */
using System.Collections;
using System.Text.Json.Nodes;
using Kestrane.Services;
using SkiaSharp;

namespace Kestrane.Game.Core.Online.Social;

/// <content>Calls that need the publish permission.</content>
public partial class FacebookController
{
    const string ScoresPath = "/me/scores";

    /// <summary>Asks for the permission.</summary>
    public void CallFBLoginForPublish() =>
        SocialPlatform.LogIn(answer => WhenGood(answer, () =>
        {
            OnLoggedIn();
            // The login's answer is not read for what was granted, so the platform is asked
            // separately.
            SaveUserPermission();
        }), "publish_actions");

    /// <summary>Stores the granted permissions.</summary>
    public void SaveUserPermission() =>
        SocialPlatform.Get("/me/permissions", answer => WhenGood(answer, () =>
            FacebookUtils.Permissions =
                [.. from entry in EntriesOf(answer) where $"{entry["status"]}" == "granted" select $"{entry["permission"]}"]));

    public void PostScore(int score)
    {
        if (SocialPlatform.IsLoggedIn && FacebookUtils.HasPublishActions())
            SocialPlatform.Await(SocialService.SetScore(score), answer => WhenGood(answer, () => { }));
    }

    public void DeleteScore() => SocialPlatform.Await(SocialService.SetScore(null), answer => answer.WriteLog());

    /// <summary>Fetches the player's score from the platform; -1 when there is none.</summary>
    public void GetScore(Action<int> done)
    {
        // A failed answer, an empty list and a first entry without a score all end in -1, so the
        // callback cannot tell them apart.
        if (SocialPlatform.IsLoggedIn)
            SocialPlatform.Get(ScoresPath, answer => done((int?)EntriesOf(answer).FirstOrDefault()?["score"] ?? -1));
        else
            done(-1);
    }

    /// <summary>Posts a picture of the window, as it is at the end of this frame.</summary>
    public static IEnumerator PostScreenshot()
    {
        yield return Wait.EndOfFrame;
        using var surface = SKSurface.Create(new SKImageInfo(Screen.Width, Screen.Height));
        GameInstance.Current.Draw(surface.Canvas);
        using var picture = surface.Snapshot();
        using var png = picture.Encode();
        // ToArray copies the bytes out, so the request does not depend on png, which is disposed
        // when the routine ends.
        SocialPlatform.Await(SocialService.Post("me/photos", png.ToArray()), answer => WhenGood(answer, () => { }));
    }

    /// <summary>
    /// A good answer must hold a "data" array, otherwise this throws; null entries in it are
    /// skipped.
    /// </summary>
    static IEnumerable<JsonNode> EntriesOf(SocialAnswer answer) =>
        answer.IsGood ? JsonNode.Parse(answer.RawResult)!["data"]!.AsArray().OfType<JsonNode>() : [];
}
