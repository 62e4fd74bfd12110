/*
 * Keeps each entry as one linked-list node that a dictionary finds by key, while the list runs
 * from least to most recently used. Reading or storing an entry puts it at the tail, and eviction
 * takes the head. Dictionary and list must always change together.
 */
using System.Diagnostics.CodeAnalysis;

namespace Kestrane.Game.Foundation.Collections;

/// <summary>A map of fixed capacity that evicts the least recently used entry.</summary>
public sealed class LRUCache<K, V>(int capacity)
    where K : notnull
{
    readonly Dictionary<K, LinkedListNode<LruCacheItem>> cacheMap = [];
    readonly LinkedList<LruCacheItem> lruList = [];

    public bool TryGet(K key, [MaybeNullWhen(false)] out V value)
    {
        if (!cacheMap.TryGetValue(key, out var entry))
        {
            value = default;
            return false;
        }
        lruList.Remove(entry);
        lruList.AddLast(entry);
        value = entry.Value.Value;
        return true;
    }

    public V? Get(K key) => TryGet(key, out var value) ? value : default;

    /// <summary>Stores a value. Null is ignored and leaves the old value in place.</summary>
    public void Set(K key, V value)
    {
        if (value is null)
            return;
        // Removing the old entry first means that replacing a value in a full cache evicts
        // nothing. A capacity below 1 counts as 1, so RemoveFirst never meets an empty list.
        if (!Remove(key) && cacheMap.Count >= Math.Max(1, capacity))
            RemoveFirst();
        cacheMap[key] = lruList.AddLast(new LruCacheItem(key, value));
    }

    public bool Remove(K key)
    {
        if (!cacheMap.Remove(key, out var entry))
            return false;
        lruList.Remove(entry);
        return true;
    }

    public void Clear()
    {
        cacheMap.Clear();
        lruList.Clear();
    }

    void RemoveFirst() => Remove(lruList.First!.Value.Key);

    readonly record struct LruCacheItem(K Key, V Value);
}
