/*
 * Gives features a dictionary whose changes reach the save file without further calls. Reads and
 * changes go through Items, which first reloads if the file's values were exchanged since the last
 * load. Each mutator alters that dictionary in memory, then calls MarkDirtyAndSave, which puts the
 * whole of it under the key and raises OnChanged. Assigning and clearing do so even if nothing
 * differs, removal only if an entry went.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>A dictionary kept in a save file.</summary>
public sealed class SaveDictionary<TKey, TValue>(string key, string fileName = SaveFileManager.MetaFile)
    : SaveCollection<Dictionary<TKey, TValue>>(key, fileName), IDictionary<TKey, TValue>
    where TKey : notnull
{
    public int Count => Items.Count;

    public bool IsReadOnly => false;

    public ICollection<TKey> Keys => Items.Keys;

    public ICollection<TValue> Values => Items.Values;

    public TValue this[TKey key]
    {
        get => Items[key];
        set
        {
            Items[key] = value;
            MarkDirtyAndSave();
        }
    }

    public void Set(TKey key, TValue value) => this[key] = value;

    public void Add(TKey key, TValue value)
    {
        // A duplicate key throws here, so nothing is written and OnChanged stays silent.
        Items.Add(key, value);
        MarkDirtyAndSave();
    }

    public void Add(KeyValuePair<TKey, TValue> item) => Add(item.Key, item.Value);

    public void Clear()
    {
        Items.Clear();
        MarkDirtyAndSave();
    }

    public bool Remove(TKey key) => Saved(Items.Remove(key));

    /// <summary>
    /// Key and value must both match: with a = 1 stored, removing (a, 2) returns false and writes
    /// nothing.
    /// </summary>
    public bool Remove(KeyValuePair<TKey, TValue> item) =>
        Saved(((ICollection<KeyValuePair<TKey, TValue>>)Items).Remove(item));

    public bool Contains(KeyValuePair<TKey, TValue> item) => Items.Contains(item);

    public bool ContainsKey(TKey key) => Items.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => Items.TryGetValue(key, out value);

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) =>
        ((ICollection<KeyValuePair<TKey, TValue>>)Items).CopyTo(array, arrayIndex);

    /// <summary>
    /// A copy, so changes to it are not saved.
    /// </summary>
    public Dictionary<TKey, TValue> ToDictionary() => new(Items);

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => Items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    bool Saved(bool changed)
    {
        if (changed)
            MarkDirtyAndSave();
        return changed;
    }
}
