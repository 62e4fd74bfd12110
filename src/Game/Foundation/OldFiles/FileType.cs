namespace Kestrane.Game.Foundation.OldFiles;

/// <summary>The kinds of files that versions before <see cref="SaveFileManager"/> wrote.</summary>
public enum FileType
{
    Save,
    Inventory,
    Chests,
    Deals,
    History,
    Quests,
    Sales,
    EmoteDeals,
    LimitedSales,
    Dummy,
    Minigolf,
    QVAnalytics,
    Events,
}
