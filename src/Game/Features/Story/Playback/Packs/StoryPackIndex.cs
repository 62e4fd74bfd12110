using Kestrane.Game.Core.Start.Bundles;

namespace Kestrane.Game.Features.Story.Playback.Packs;

/// <summary>
/// Routes rooms and chapters to their packs. What no pack claims is looked for in the one with the highest number.
/// </summary>
public sealed class StoryPackIndex
{
    /// <summary>Has pictures in a pack, but is no room to renovate.</summary>
    const string WorldMap = "world_map";

    readonly OrderedDictionary<string, StoryPackIndexEntry> roomToPack = [];
    readonly Dictionary<int, StoryPackIndexEntry> chapterToPack = [];

    /// <param name="entries">In the order of the file, which settles who keeps a room that is claimed twice.</param>
    public StoryPackIndex(IEnumerable<StoryPackIndexEntry?> entries)
    {
        var packs = entries.OfType<StoryPackIndexEntry>().Select(WithBothNames)
            .Where(pack => pack.runtimeBundleName != "").ToList();
        foreach (var pack in packs)
        {
            foreach (var room in RoomsOf(pack))
                roomToPack.TryAdd(room, pack);
            foreach (var chapter in pack.chapters ?? [])
                chapterToPack.TryAdd(chapter, pack);
        }
        Packs = [.. packs.OrderBy(pack => StoryPackNames.GetPackIndexFromName(pack.packId))];
    }

    /// <summary>By number.</summary>
    public IReadOnlyList<StoryPackIndexEntry> Packs { get; }

    /// <summary>In the order of the file.</summary>
    public IEnumerable<string> RoomIds => roomToPack.Keys.Where(room => room != WorldMap);

    /// <summary>In the order in which they are played.</summary>
    public IEnumerable<string> RoomIdsOrdered => Packs.SelectMany(RoomsOf).Where(room => room != WorldMap);

    public StoryPackIndexEntry GetPackEntryForRoom(string roomId) => roomToPack.GetValueOrDefault(roomId) ?? Packs[^1];

    public StoryPackIndexEntry GetPackEntryForChapter(int chapter) => chapterToPack.GetValueOrDefault(chapter) ?? Packs[^1];

    static IEnumerable<string> RoomsOf(StoryPackIndexEntry pack) => (pack.rooms ?? []).OfType<string>().Where(room => room != "");

    static StoryPackIndexEntry WithBothNames(StoryPackIndexEntry pack)
    {
        var bundle = StoryPackNames.NormalizeRuntimeBundleName(
            pack.runtimeBundleName is null or "" ? pack.packId : pack.runtimeBundleName);
        var id = pack.packId is null or "" ? AssetManager.StripBundleSuffix(bundle) : pack.packId;
        return pack with { runtimeBundleName = bundle, packId = id };
    }
}
