namespace Kestrane.Services;

/// <summary>
/// Takes the events by which the makers learn how the game is played. What the player allows to be kept stays on this device,
/// in "logs/analytics.log".
/// </summary>
public static class AnalyticsService
{
    const string Name = "analytics";

    static readonly PerGame<LogFile> file = new(() => new(Name));

    /// <summary>The newest events, the last one last.</summary>
    public static IReadOnlyList<ServiceRecord> Recent => [.. ServiceRecords.Recent.Where(record => record.Service == Name)];

    public static void Send(string name, params (string Name, object Value)[] fields)
    {
        var sent = ServiceRecords.Add(Name, name, fields);
        if (ConsentService.AllowsStatistics)
            file.Value.Add($"{sent}");
    }

    /// <summary>The identifier that the service knows this installation by.</summary>
    public static async Task<string> GetInstanceId()
    {
        await new ServiceSwitch().AnswerFromAfar();
        return InstallationIds.Of(Name);
    }
}
