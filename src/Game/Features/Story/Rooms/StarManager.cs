namespace Kestrane.Game.Features.Story.Rooms;

/// <summary>The stars that word levels earn and renovations cost.</summary>
public sealed partial class StarManager : Singleton<StarManager>
{
    const string STARS_KEY = "player_stars";

    /// <summary>Raised with the new balance.</summary>
    public Listeners<int> OnStarsChanged { get; } = new();

    /// <summary>Raised with the amount, after <see cref="OnStarsChanged"/>.</summary>
    public Listeners<int> OnStarsAdded { get; } = new();

    public int Stars
    {
        get => QVPrefs.GetInt(STARS_KEY);
        private set
        {
            QVPrefs.SetInt(STARS_KEY, value);
            PlayMark.Note();
            OnStarsChanged.Raise(value);
        }
    }

    public bool CanAfford(int cost) => Stars >= cost;

    public void AddStars(int amount)
    {
        if (amount < 1)
            return;
        var balance = (int)Math.Min((long)Stars + amount, int.MaxValue);
        Log.Info($"[StarManager] Adding {amount} stars (had {Stars}, now {balance})");
        Stars = balance;
        OnStarsAdded.Raise(amount);
    }

    /// <summary>False, and nothing changes, when the balance is short.</summary>
    public bool SpendStars(int amount)
    {
        if (amount <= 0)
            return true;
        if (!CanAfford(amount))
        {
            Log.Info($"[StarManager] Cannot spend {amount} stars (only have {Stars})");
            return false;
        }
        Log.Info($"[StarManager] Spending {amount} stars (had {Stars}, now {Stars - amount})");
        Stars -= amount;
        return true;
    }
}
