namespace Kestrane.Game.Core.Notifications;

/// <summary>One notification, before or after its time.</summary>
public interface IGameNotification
{
    /// <summary>Given by the platform when it is scheduled; one that has an id already replaces its earlier self.</summary>
    int? Id { get; set; }

    string Title { get; set; }

    string Body { get; set; }

    /// <summary>The id of its channel.</summary>
    string Group { get; set; }

    /// <summary>In UTC.</summary>
    DateTime DeliveryTime { get; set; }

    bool Scheduled { get; }
}
