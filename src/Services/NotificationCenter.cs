namespace Kestrane.Services;

/// <summary>A notification that waits for its time, which is in UTC.</summary>
public sealed record PlannedNotification(int Id, string Channel, string Title, string Body, DateTime Due);

/// <summary>
/// The system's keeper of notifications. Here the plan is a preference, and nothing falls due while the game is closed.
/// </summary>
public static class NotificationCenter
{
    const string PlanKey = "notifications-planned";
    const string LastIdKey = "notifications-last-id";
    const string RefusedKey = "notifications-refused";

    static readonly PerGame<List<PlannedNotification>> plan = new(Restore);

    /// <summary>Whether the player allows notifications, as they do unless a tester says otherwise.</summary>
    public static bool IsAllowed
    {
        get => Preferences.GetInt(RefusedKey) == 0;
        set => Preferences.SetInt(RefusedKey, value ? 0 : 1);
    }

    /// <summary>The next one first.</summary>
    public static IReadOnlyList<PlannedNotification> Planned => plan.Value;

    /// <summary>When the next one falls due; the end of time when none is planned.</summary>
    public static DateTime NextDue => plan.Value is [var next, ..] ? next.Due : DateTime.MaxValue;

    /// <returns>Its id: the given one, whose notification it replaces, or a new one.</returns>
    public static int Send(string channel, string title, string body, DateTime due, int? id = null)
    {
        if (id is null)
            Preferences.SetInt(LastIdKey, Preferences.GetInt(LastIdKey) + 1);
        var planned = new PlannedNotification(id ?? Preferences.GetInt(LastIdKey), channel, title, body, due);
        Store([.. plan.Value.Where(other => other.Id != planned.Id).Append(planned).OrderBy(each => each.Due)]);
        return planned.Id;
    }

    public static void Cancel(int id) => Store(plan.Value.FindAll(planned => planned.Id != id));

    public static void CancelAll() => Store([]);

    /// <summary>Takes those out of the plan whose time has come.</summary>
    public static List<PlannedNotification> TakeDue(DateTime now)
    {
        var due = plan.Value.FindAll(planned => planned.Due <= now);
        if (due.Count > 0)
            Store([.. plan.Value.Except(due)]);
        return due;
    }

    static void Store(List<PlannedNotification> planned) => Preferences.SetString(PlanKey, Json.Write(plan.Value = planned));

    static List<PlannedNotification> Restore()
    {
        List<PlannedNotification>? stored = null;
        Log.Guard("[Notifications]", () => stored = Json.Read<List<PlannedNotification>>(Preferences.GetString(PlanKey)));
        return stored ?? [];
    }
}
