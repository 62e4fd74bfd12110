namespace Kestrane.Game.Dormant.Core.Online.Achievements;

/// <summary>Something to be achieved by counting up to a number.</summary>
public sealed class QVAchievement(string canonicalName, string iOSid, string androidId, Func<int> getNumerator, int denominator)
{
    public string CanonicalName => canonicalName;

    public string TrackingName => iOSid;

    /// <summary>Its id at the achievement service.</summary>
    public string ID => androidId;

    /// <summary>How far it is, in whole percent; it may exceed 100.</summary>
    public int GetProgress()
    {
        if (denominator != 0)
            return (int)MathF.Floor(getNumerator() * 100f / denominator);
        Log.Error($"Why is the denominator for {canonicalName} 0?");
        return 0;
    }

    public override string ToString() => $"{canonicalName} with ID ({androidId}) has progress {GetProgress()}%";
}
