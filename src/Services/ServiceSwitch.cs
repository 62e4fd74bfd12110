namespace Kestrane.Services;

/// <summary>How one service answers.</summary>
public record ServiceSwitch
{
    /// <summary>Seconds until it answers.</summary>
    public double Delay { get; init; }

    /// <summary>Whether all it answers is that it cannot.</summary>
    public bool Fails { get; init; }

    /// <summary>Ends when the service answers, in the next frame at the earliest.</summary>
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

    /// <summary><see cref="Answer"/> of a service that needs a network; throws when it cannot be reached or fails.</summary>
    public async Task AnswerFromAfar()
    {
        await Answer();
        if (LocalServices.Current.Offline)
            throw new IOException("There is no network.");
        if (Fails)
            throw new IOException("The service fails.");
    }
}

/// <summary>How the configuration is fetched.</summary>
public sealed record ConfigurationSwitch : ServiceSwitch
{
    /// <summary>Whether the server has not made up its mind when it answers.</summary>
    public bool Pending { get; init; }

    /// <summary>Whether the server was asked too often.</summary>
    public bool Throttled { get; init; }
}

/// <summary>What lies behind the device's network: the delay is that of a ping, and failing means that no site is reached.</summary>
public sealed record InternetSwitch : ServiceSwitch
{
    public bool IPv6 { get; init; } = true;

    /// <summary>Whether the network is a phone company's.</summary>
    public bool Carrier { get; init; }
}

/// <summary>How the maker's cloud functions answer.</summary>
public sealed record FunctionSwitch : ServiceSwitch
{
    /// <summary>A real server to ask instead, such as "http://localhost:5001".</summary>
    public string Host { get; init; } = "";
}

/// <summary>Where the attribution service says that this installation came from.</summary>
public sealed record AttributionSwitch : ServiceSwitch
{
    public string Network { get; init; } = "Organic";

    public string Campaign { get; init; } = "";

    public string AdGroup { get; init; } = "";
}
