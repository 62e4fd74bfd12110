namespace Kestrane.Services;

/// <summary>Something that the game reported, with what it told about it.</summary>
public sealed record AnalyticsEvent(DateTime Time, string Name, IReadOnlyList<(string Name, object Value)> Fields)
{
    public override string ToString() =>
        $"{Time:yyyy-MM-dd HH:mm:ss} {Name}: {string.Join(", ", Fields.Select(field => $"{field.Name}={field.Value}"))}";
}

/// <summary>
/// Takes the events by which the makers learn how the game is played. What the player allows to be kept stays on this device,
/// in "logs/analytics.log".
/// </summary>
public static class AnalyticsService
{
    const int MostRecent = 200;

    static readonly PerGame<State> state = new(() => new());

    /// <summary>The newest events, the last one last.</summary>
    public static IReadOnlyCollection<AnalyticsEvent> Recent => state.Value.Recent;

    public static void Send(string name, params (string Name, object Value)[] fields)
    {
        var sent = new AnalyticsEvent(Time.UtcNow, name, fields);
        state.Value.Recent.Enqueue(sent);
        if (state.Value.Recent.Count > MostRecent)
            state.Value.Recent.Dequeue();
        if (ConsentService.AllowsStatistics)
            state.Value.File.Add(sent.ToString());
    }

    /// <summary>The identifier that the service knows this installation by.</summary>
    public static async Task<string> GetInstanceId()
    {
        await new ServiceSwitch().AnswerFromAfar();
        return InstallationIds.Of("analytics");
    }

    sealed class State : IDisposable
    {
        public Queue<AnalyticsEvent> Recent { get; } = new();

        public LogFile File { get; } = new("analytics");

        public void Dispose() => File.Finish();
    }
}
