namespace Kestrane.Services;

/// <summary>The simulated behaviour of one service.</summary>
public record ServiceSwitch
{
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
        await Answer();
        if (LocalServices.Current.Offline)
            throw new IOException("There is no network.");
        if (Fails)
            throw new IOException("The service fails.");
    }
}
