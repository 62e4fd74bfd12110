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
    public async Task AnswerFromAfar()
    {
        await Answer();
        if (LocalServices.Current.Offline)
            throw new IOException("There is no network.");
        if (Fails)
            throw new IOException("The service fails.");
    }
}

/// <summary>The simulated behaviour of remote config.</summary>
public sealed record ConfigurationSwitch : ServiceSwitch
{
    /// <summary>Whether the fetch is still pending when the server answers.</summary>
    public bool Pending { get; init; }

    /// <summary>Whether the server throttles the fetch.</summary>
    public bool Throttled { get; init; }
}

/// <summary>The simulated internet: the delay is the ping time, and failing means that no site is reachable.</summary>
public sealed record InternetSwitch : ServiceSwitch
{
    public bool IPv6 { get; init; } = true;

    /// <summary>Whether the connection is a mobile network.</summary>
    public bool Carrier { get; init; }
}

/// <summary>The simulated behaviour of the studio's cloud functions.</summary>
public sealed record FunctionSwitch : ServiceSwitch
{
    /// <summary>A real server to ask instead, such as "http://localhost:5001".</summary>
    public string Host { get; init; } = "";
}

/// <summary>The campaign that the attribution service reports for this installation.</summary>
public sealed record AttributionSwitch : ServiceSwitch
{
    public string Network { get; init; } = "Organic";

    public string Campaign { get; init; } = "";

    public string AdGroup { get; init; } = "";
}
