using System.Diagnostics.CodeAnalysis;

namespace Kestrane.Game.Foundation.Collections;

/// <summary>A map that holds a fixed number of entries and drops the one that was not used for the longest time.</summary>
public sealed class LRUCache<K, V>(int capacity)
    where K : notnull
{
    readonly Dictionary<K, LinkedListNode<(K Key, V Value)>> map = [];
    readonly LinkedList<(K Key, V Value)> byUse = [];

    public bool TryGet(K key, [MaybeNullWhen(false)] out V value)
    {
        if (!map.TryGetValue(key, out var entry))
        {
            value = default;
            return false;
        }
        byUse.Remove(entry);
        byUse.AddLast(entry);
        value = entry.Value.Value;
        return true;
    }

    public V? Get(K key) => TryGet(key, out var value) ? value : default;

    /// <summary>Stores a value; none is not stored, and leaves what the key holds.</summary>
    public void Set(K key, V value)
    {
        if (value is null)
            return;
        if (!Remove(key) && map.Count >= Math.Max(1, capacity))
            Remove(byUse.First!.Value.Key);
        map[key] = byUse.AddLast((key, value));
    }

    public bool Remove(K key)
    {
        if (!map.Remove(key, out var entry))
            return false;
        byUse.Remove(entry);
        return true;
    }

    public void Clear()
    {
        map.Clear();
        byUse.Clear();
    }
}
