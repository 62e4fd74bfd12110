namespace Kestrane.Services;

/// <summary>The makers' channel for what should never happen. Here it is the file "logs/alerts.log".</summary>
public static class AlertService
{
    static readonly PerGame<LogFile> file = new(() => new("alerts"));

    public static async Task Send(string text)
    {
        await LocalServices.Current.Alerts.AnswerFromAfar();
        file.Value.Add(text);
    }
}
