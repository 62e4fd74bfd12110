using System.Globalization;
using System.Text.Json;

namespace Kestrane.Game.Core.Online.Social;

/// <content>A request whose recipients the platform picks by filters, in place of the game's own list of friends.</content>
public partial class FacebookController
{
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
