/*
 * Carries one notification both ways: ToPlanned turns what a caller filled in into the record for
 * NotificationCenter, and Of rebuilds it from that record once due, looking up translations only
 * then.
 */
using Kestrane.Services.Messaging;

namespace Kestrane.Game.Core.Online.Notifications;

/// <summary>A notification of <see cref="DesktopNotificationsPlatform"/>, which knows neither icons nor badges.</summary>
sealed class DesktopGameNotification : IGameNotification
{
    public int? Id { get; set; }

    public string Title { get; set; } = "";

    public string Body { get; set; } = "";

    // The system's notifier has no line for it.
    public string? Subtitle
    {
        get => null;
        set { }
    }

    /// <summary>
    /// Marks Title and Body as keys still to be looked up; Of leaves it false, since its texts are
    /// already final.
    /// </summary>
    public bool IsTranslated { get; set; }

    public string Data { get; set; } = "";

    public string Group { get; set; } = "";

    public bool ShouldAutoCancel { get; set; } = true;

    public DateTime DeliveryTime { get; set; }

    public bool Scheduled { get; set; }

    public static DesktopGameNotification Of(PlannedNotification planned) => new()
    {
        Id = planned.Id,
        Title = Say(planned.Title, planned.IsTranslated),
        Body = Say(planned.Body, planned.IsTranslated),
        Data = planned.Data,
        Group = planned.Channel,
        ShouldAutoCancel = planned.ShouldAutoCancel,
        DeliveryTime = planned.Due,
    };

    /// <summary>
    /// An unset Id goes out as 0; ScheduleNotification then stores the one that Send returns.
    /// </summary>
    public PlannedNotification ToPlanned() => new(Id ?? 0, Group, Title, Body, DeliveryTime, Data, ShouldAutoCancel, IsTranslated);

    /// <summary>
    /// Without an active localization or a match, the key itself is shown.
    /// </summary>
    static string Say(string text, bool isTranslated) =>
        (isTranslated && LocalizationManager.IsActive ? LocalizationManager.Find(text) : null) ?? text;
}
