namespace Kestrane.Game.Features.Story.Rooms;

/// <summary>The stars that word levels earn and renovations cost.</summary>
public sealed class StarManager : Singleton<StarManager>
{
    const string STARS_KEY = "player_stars";

    /// <summary>Tells the new balance.</summary>
    public Listeners<int> OnStarsChanged { get; } = new();

    /// <summary>Tells the amount, after <see cref="OnStarsChanged"/>.</summary>
    public Listeners<int> OnStarsAdded { get; } = new();

    public int Stars => QVPrefs.GetInt(STARS_KEY);

    public bool CanAfford(int cost) => Stars >= cost;

    public void AddStars(int amount)
    {
        if (amount < 1)
            return;
        SetStars((int)Math.Min((long)Stars + amount, int.MaxValue));
        OnStarsAdded.Raise(amount);
    }

    /// <summary>False, and nothing changes, when the balance is short.</summary>
    public bool SpendStars(int amount)
    {
        if (amount <= 0)
            return true;
        if (!CanAfford(amount))
            return false;
        SetStars(Stars - amount);
        return true;
    }

    public void SetStars(int amount)
    {
        QVPrefs.SetInt(STARS_KEY, Math.Max(amount, 0));
        Log.Info($"[StarManager] Stars set to {Stars}");
        OnStarsChanged.Raise(Stars);
    }
}
