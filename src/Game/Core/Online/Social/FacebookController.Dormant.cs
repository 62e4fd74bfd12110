using System.Collections;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Kestrane.Game.Core.Classic;
using Kestrane.Services;
using SkiaSharp;

namespace Kestrane.Game.Core.Online.Social;

/// <content>Publishing, and requests without the list of friends. The game calls none of it.</content>
public partial class FacebookController
{
    const string ScoresPath = "/me/scores";

    public string FriendSelectorTitle { get; set; } = "";

    public string FriendSelectorMessage { get; set; } = "Derp";

    /// <summary>A JSON list of the platform's filter names.</summary>
    public string FriendSelectorFilters { get; set; } = """["app_users"]""";

    /// <summary>Travels with the request, for the game of the recipient.</summary>
    public string FriendSelectorData { get; set; } = "{}";

    /// <summary>Separated by commas.</summary>
    public string FriendSelectorExcludeIds { get; set; } = "";

    /// <summary>The most recipients, as decimal text; empty for any number.</summary>
    public string FriendSelectorMax { get; set; } = "";

    /// <summary>Asks for the permission to publish.</summary>
    public void CallFBLoginForPublish() =>
        SocialPlatform.LogIn(answer => WhenGood(answer, () =>
        {
            OnLoggedIn();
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
        if (SocialPlatform.IsLoggedIn)
            SocialPlatform.Get(ScoresPath, answer => done((int?)EntriesOf(answer).FirstOrDefault()?["score"] ?? -1));
        else
            done(-1);
    }

    /// <summary>A request whose recipients the platform picks by filters, in place of the game's own list of friends.</summary>
    public void CallAppRequestAsFriendSelector()
    {
        var recipients = dataFriends.Select(friend => friend.id).Except(FriendSelectorExcludeIds.Split(',')).Take(ParseMax());
        SocialPlatform.AppRequest(
            FriendSelectorTitle,
            FriendSelectorMessage,
            [.. recipients],
            answer => WhenGood(answer, OnAppRequestComplete.Raise),
            details: $"filters={string.Join(',', ParseFilters())} data={FriendSelectorData}");
    }

    /// <summary>Downloads a picture from the platform.</summary>
    /// <param name="url">How to ask the platform for it: <see cref="CUtils.GetFacePictureURL"/>.</param>
    /// <param name="callback">Takes the picture.</param>
    /// <param name="width">How wide it is to be, in pixels.</param>
    /// <param name="height">How high.</param>
    /// <param name="isMine">Whether it is the player's own, which may have changed and is remembered.</param>
    public void LoadPictureAPI(string url, Action<Picture> callback, int width, int height, bool isMine) =>
        SocialPlatform.Get(url, answer => WhenGood(answer, () =>
        {
            var address = Json.Read<PictureAnswer>(answer.RawResult)!.data.url;
            if (isMine)
                FacebookUtils.MyAvatarUrl = address;
            Photo.Fetch(this, address, callback, width, height, useCached: !isMine);
        }));

    /// <summary>Posts a picture of the window, as it is at the end of this frame.</summary>
    public static IEnumerator PostScreenshot()
    {
        yield return Wait.EndOfFrame;
        using var surface = SKSurface.Create(new SKImageInfo(Screen.Width, Screen.Height));
        GameInstance.Current.Draw(surface.Canvas);
        using var picture = surface.Snapshot();
        using var png = picture.Encode();
        SocialPlatform.Await(SocialService.Post("me/photos", png.ToArray()), answer => WhenGood(answer, () => { }));
    }

    static IEnumerable<JsonNode> EntriesOf(SocialAnswer answer) =>
        answer.IsGood ? JsonNode.Parse(answer.RawResult)!["data"]!.AsArray().OfType<JsonNode>() : [];

    int ParseMax()
    {
        if (int.TryParse(FriendSelectorMax, CultureInfo.InvariantCulture, out var most))
            return most;
        if (FriendSelectorMax.Length > 0)
            Log.Warning($"[FacebookController] The friend selector's maximum is no number: {FriendSelectorMax}");
        return int.MaxValue;
    }

    string[] ParseFilters()
    {
        try
        {
            return Json.Read<string[]>(FriendSelectorFilters) ?? [];
        }
        catch (JsonException e)
        {
            Log.Warning($"[FacebookController] The friend selector's filters are no JSON list: {e.Message}");
            return [];
        }
    }
}
