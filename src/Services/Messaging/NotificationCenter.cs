namespace Kestrane.Services.Messaging;

/// <summary>
/// The system's notification scheduler. Here the schedule is a preference, and nothing fires while the game is closed.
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

    /// <summary>The scheduled notifications, earliest first.</summary>
    public static IReadOnlyList<PlannedNotification> Planned => plan.Value;

    /// <summary>When the next one is due; the maximum date when none is scheduled.</summary>
    public static DateTime NextDue => plan.Value is [var next, ..] ? next.Due : DateTime.MaxValue;

    /// <returns>Its id: its own, whose notification it replaces, or a new one.</returns>
    public static int Send(PlannedNotification planned)
    {
        if (planned.Id == 0)
        {
            planned = planned with { Id = Preferences.GetInt(LastIdKey) + 1 };
            Preferences.SetInt(LastIdKey, planned.Id);
        }
        Store([.. plan.Value.Where(other => other.Id != planned.Id).Append(planned).OrderBy(each => each.Due)]);
        return planned.Id;
    }

    public static void Cancel(int id) => Store(plan.Value.FindAll(planned => planned.Id != id));

    public static void CancelAll() => Store([]);

    /// <summary>Removes and returns those that are due.</summary>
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
