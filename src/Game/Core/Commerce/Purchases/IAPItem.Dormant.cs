using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Commerce.Purchases;

/// <content>Sales and seasons, for which the game does not ask.</content>
public sealed partial class IAPItem
{
    public bool InCollection() => Raw.saleCollection.Length > 0;

    public bool HasUniqueID() => Raw.uniqueID.Length > 0;

    /// <summary>Whether it is sold now, both dates included. With only a start date it never is.</summary>
    public bool WithinTimeframe() =>
        QVGameManager.Available
        && (Raw is { startDateTicks: 0, endDateTicks: 0 }
            || (GameTime.UtcNow.Ticks is var now && Raw.startDateTicks <= now && now <= Raw.endDateTicks));

    /// <summary>False only outside a season that has both dates.</summary>
    public bool IsInSeason() =>
        Raw.startDateTicks == 0
        || Raw.endDateTicks == 0
        || (GameTime.UtcNow.Ticks is var now && Raw.startDateTicks < now && now < Raw.endDateTicks);
}
