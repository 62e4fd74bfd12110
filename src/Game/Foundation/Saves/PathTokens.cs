using Kestrane.Game.Foundation.OldFiles;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>The tokens that stand for the legacy files in a save export.</summary>
static class PathTokens
{
    static readonly (string Token, FileType File)[] files =
    [
        ("$smsv$", FileType.Save),
        ("$smplrs$", FileType.Inventory),
        ("$smdeals$", FileType.Deals),
        ("$smchsts$", FileType.Chests),
        ("$smquests$", FileType.Quests),
        ("$smsales$", FileType.Sales),
        ("$smemotes$", FileType.EmoteDeals),
        ("$smminigolf$", FileType.Minigolf),
        ("$smlytics$", FileType.QVAnalytics),
        ("$smevents$", FileType.Events),
    ];

    /// <summary>Each token with the text that it replaces, in a path whose folders and separators are tokens already.</summary>
    static readonly (string Token, string Text)[] all =
    [
        .. files.Select(each => (each.Token, $"{SaveGrabber.TOKEN_PERSISTDATA};{FileSerializer.GetFilePath(each.File, false)}")),
        ("$smusrdata$", Constants.FILE_USER_DATA),
        ("$smmtchhis$", Constants.FILE_USER_MATCH_HISTORY),
    ];

    public static string Insert(string path) => all.Aggregate(path, (result, each) => result.Replace(each.Text, each.Token));

    public static string Expand(string path) => all.Aggregate(path, (result, each) => result.Replace(each.Token, each.Text));
}
