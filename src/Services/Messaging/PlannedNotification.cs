namespace Kestrane.Services.Messaging;

/// <summary>A scheduled notification.</summary>
/// <param name="Id">0 until it is sent, unless it replaces another one.</param>
/// <param name="Channel">The id of its channel.</param>
/// <param name="Title">Its first line.</param>
/// <param name="Body">The rest of it.</param>
/// <param name="Due">In UTC.</param>
/// <param name="Data">What the game finds in it again; players do not see it.</param>
/// <param name="ShouldAutoCancel">Whether a tap removes it.</param>
/// <param name="IsTranslated">Whether the game translates its texts when it is due.</param>
public sealed record PlannedNotification(
    int Id, string Channel, string Title, string Body, DateTime Due, string Data = "", bool ShouldAutoCancel = true,
    bool IsTranslated = false);
