/*
 * Carries one reminder as plain data. Of copies the planned values into a new object, so setting a
 * property here leaves the planned notification as it was; Scheduled is not copied and stays false
 * until a caller sets it.
 */
using Kestrane.Services.Messaging;

namespace Kestrane.Game.Core.Notifications;

/// <summary>A notification of <see cref="DesktopNotificationsPlatform"/>, which knows neither icons nor badges.</summary>
sealed class DesktopGameNotification : IGameNotification
{
    public int? Id { get; set; }

    public string Title { get; set; } = "";

    public string Body { get; set; } = "";

    public string Group { get; set; } = "";

    public DateTime DeliveryTime { get; set; }

    public bool Scheduled { get; set; }

    public static DesktopGameNotification Of(PlannedNotification planned) => new()
    {
        Id = planned.Id,
        Title = planned.Title,
        Body = planned.Body,
        Group = planned.Channel,
        DeliveryTime = planned.Due,
    };
}
