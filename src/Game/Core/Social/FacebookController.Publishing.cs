using System.Text.Json.Nodes;
using Kestrane.Services;

namespace Kestrane.Game.Core.Social;

/// <content>What needs the player's permission to publish.</content>
public partial class FacebookController
{
    const string ScoresPath = "/me/scores";

    /// <summary>Asks for the permission.</summary>
    public void CallFBLoginForPublish() =>
        SocialPlatform.LogIn(answer => WhenGood(answer, () =>
        {
            OnLoggedIn();
            SaveUserPermission();
        }), mayPublish: true);

    /// <summary>Notes what the player has allowed.</summary>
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

    /// <summary>Tells the player's score on the platform; -1 when there is none.</summary>
    public void GetScore(Action<int> done)
    {
        if (SocialPlatform.IsLoggedIn)
            SocialPlatform.Get(ScoresPath, answer => done((int?)EntriesOf(answer).FirstOrDefault()?["score"] ?? -1));
        else
            done(-1);
    }

    /// <summary>Lets the player choose friends in the platform's own way, which is the game's here.</summary>
    public void CallAppRequestAsFriendSelector() => CustomInviteFriends();

    static IEnumerable<JsonNode> EntriesOf(SocialAnswer answer) =>
        answer.IsGood ? JsonNode.Parse(answer.RawResult)!["data"]!.AsArray().OfType<JsonNode>() : [];
}
