/*
 * Puts the list that the base class holds in Items behind the IList interface, so that edits made
 * through it also reach the save system. Unconditional edits go through Change, which applies them
 * and then calls MarkDirtyAndSave; the indexer's setter does the same by itself, and Remove and
 * RemoveAll do so only if something was removed. Reads go straight to Items.
 */
using System.Collections;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>A list kept in a save file.</summary>
public sealed class SaveList<T>(string key, string fileName = SaveFileManager.MetaFile)
    : SaveCollection<List<T>>(key, fileName), IList<T>
{
    public int Count => Items.Count;

    public bool IsReadOnly => false;

    /// <summary>
    /// Only assigning an element marks the list dirty; altering a mutable object that the getter
    /// returned does not.
    /// </summary>
    public T this[int index]
    {
        get => Items[index];
        set
        {
            Items[index] = value;
            MarkDirtyAndSave();
        }
    }

    public void Add(T item) => Change(items => items.Add(item));

    public void AddRange(IEnumerable<T> items) => Change(own => own.AddRange(items));

    public void Insert(int index, T item) => Change(items => items.Insert(index, item));

    public void Clear() => Change(items => items.Clear());

    public void RemoveAt(int index) => Change(items => items.RemoveAt(index));

    public void Sort() => Change(items => items.Sort());

    public void Sort(Comparison<T> comparison) => Change(items => items.Sort(comparison));

    public bool Remove(T item)
    {
        var removed = Items.Remove(item);
        if (removed)
            MarkDirtyAndSave();
        return removed;
    }

    public int RemoveAll(Predicate<T> match)
    {
        var removed = Items.RemoveAll(match);
        if (removed > 0)
            MarkDirtyAndSave();
        return removed;
    }

    public bool Contains(T item) => Items.Contains(item);

    public int IndexOf(T item) => Items.IndexOf(item);

    public T? Find(Predicate<T> match) => Items.Find(match);

    public List<T> FindAll(Predicate<T> match) => Items.FindAll(match);

    public bool Exists(Predicate<T> match) => Items.Exists(match);

    public void CopyTo(T[] array, int arrayIndex) => Items.CopyTo(array, arrayIndex);

    /// <summary>
    /// A new list, which callers can loop over while they edit this one.
    /// </summary>
    public List<T> ToList() => [.. Items];

    public IEnumerator<T> GetEnumerator() => Items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// An edit that throws, such as Insert with an index out of range, never reaches
    /// MarkDirtyAndSave.
    /// </summary>
    void Change(Action<List<T>> change)
    {
        change(Items);
        MarkDirtyAndSave();
    }
}
