namespace Kestrane.Game.Core.Records.Analytics.Delivery;

/// <summary>
/// Knows the token under which the attribution service knows each event. The first provider that is made serves the game.
/// </summary>
public abstract class AdjustEventTokenProvider
{
    static readonly PerGame<AdjustEventTokenProvider?> instance = new(() => null);

    readonly Dictionary<string, string> eventTokenMap = [];

    protected AdjustEventTokenProvider()
    {
        if (instance.Value is not null)
        {
            Log.Error("Multiple AdjustEventTokenProvider implementations found. Only one implementation should exist!");
            return;
        }
        instance.Value = this;
        InitializeEventTokens();
        foreach (var list in GetAdditionalEventInterfaces().Prepend(typeof(IAdjustEvents)))
            Validate(list);
    }

    public static AdjustEventTokenProvider? Instance
    {
        get
        {
            if (instance.Value is null)
                Log.Error("No AdjustEventTokenProvider implementation found. Please create one in your app!");
            return instance.Value;
        }
    }

    /// <summary>The event's token; empty when it has none.</summary>
    public string GetEventToken(string eventName)
    {
        if (eventTokenMap.TryGetValue(eventName, out var token))
            return token;
        Log.Error($"No event token mapping found for event: {eventName}");
        return "";
    }

    public void AddEventToken(string eventName, string? token)
    {
        if (string.IsNullOrEmpty(token))
            Log.Error($"Invalid token provided for event: {eventName}");
        else
            eventTokenMap[eventName] = token;
    }

    protected abstract void InitializeEventTokens();

    /// <summary>Further interfaces whose constants name events that need a token.</summary>
    protected virtual IEnumerable<Type> GetAdditionalEventInterfaces() => [];

    // Only a warning: "ltv" has never had a token, and an error would put a report into the crash log at every start.
    void Validate(Type list)
    {
        if (!list.IsInterface)
        {
            Log.Error($"Type {list.Name} is not an interface");
            return;
        }
        foreach (var name in list.GetFields().Select(constant => constant.GetRawConstantValue()).OfType<string>())
        {
            if (!eventTokenMap.ContainsKey(name))
                Log.Warning($"Missing event token mapping for required event: {name} from interface {list.Name}");
        }
    }
}
