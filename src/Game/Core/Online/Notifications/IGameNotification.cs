namespace Kestrane.Game.Core.Online.Notifications;

/// <summary>One notification, before or after its time.</summary>
public interface IGameNotification
{
    /// <summary>Given by the platform when it is scheduled; one that has an id already replaces its earlier self.</summary>
    int? Id { get; set; }

    string Title { get; set; }

    string Body { get; set; }

    /// <summary>A line below the title; null where the system shows none.</summary>
    string? Subtitle { get; set; }

    /// <summary>Whether title and body are translated when it is shown: the player's language may have changed by then.</summary>
    bool IsTranslated { get; set; }

    /// <summary>What the game finds in it again when it is delivered or tapped; players do not see it.</summary>
    string Data { get; set; }

    /// <summary>The id of its channel.</summary>
    string Group { get; set; }

    /// <summary>Whether a tap removes it from the screen.</summary>
    bool ShouldAutoCancel { get; set; }

    /// <summary>In UTC.</summary>
    DateTime DeliveryTime { get; set; }

    bool Scheduled { get; }
}
