namespace Kestrane.Services.Messaging;

/// <summary>A scheduled notification; its time is in UTC.</summary>
public sealed record PlannedNotification(int Id, string Channel, string Title, string Body, DateTime Due);
