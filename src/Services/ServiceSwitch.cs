namespace Kestrane.Services;

/// <summary>The simulated behaviour of one service.</summary>
public record ServiceSwitch
{
    // A server that is silent for so many seconds has failed; a start, or a player who buys something, may wait for it.
    const double LongestWait = 60;

    /// <summary>Seconds until it answers.</summary>
    public double Delay { get; init; }

    /// <summary>Whether every request fails.</summary>
    public bool Fails { get; init; }

    /// <summary>Completes when the service answers, in the next frame at the earliest.</summary>
    public Task Answer()
    {
        var answer = new TaskCompletionSource();
        var due = Time.UnscaledNow + Delay;
        MainThread.Post(Look);
        return answer.Task;

        void Look()
        {
            if (Time.UnscaledNow >= due)
                answer.SetResult();
            else
                MainThread.Post(Look);
        }
    }

    /// <summary><see cref="Answer"/> for a service that needs a network; throws when it is unreachable or fails.</summary>
    public async Task AnswerOnline()
    {
        await (this with { Delay = Math.Min(Delay, LongestWait) }).Answer();
        if (LocalServices.Current.Offline)
            throw new IOException("There is no network.");
        if (Fails || Delay > LongestWait)
            throw new IOException("The service fails.");
    }
}
