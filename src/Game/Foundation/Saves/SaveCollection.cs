using System.Collections;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// A collection stored in a save file under one key. It is read from memory and written in full after each change.
/// </summary>
/// <remarks>
/// One created before the saves have loaded reloads at its first use after that; otherwise its first change would overwrite the
/// stored collection with a nearly empty one.
/// </remarks>
public abstract class SaveCollection<TItems>(string key, string fileName)
    where TItems : class, IEnumerable, new()
{
    TItems items = new();
    int? loadedAt; // After how many exchanges in the file.

    /// <summary>Raised after each change and each reload.</summary>
    public Listeners OnChanged { get; } = new();

    protected TItems Items
    {
        get
        {
            if (SaveFileManager.IsLoaded && loadedAt != SaveFileManager.GetSaveFile(fileName).Exchanges)
                LoadFromSave();
            return items;
        }
    }

    /// <summary>Reloads the content from the save file.</summary>
    public void ForceReload()
    {
        LoadFromSave();
        OnChanged.Raise();
    }

    /// <summary>Writes the collection; needed only after changing one of its elements in place.</summary>
    public void MarkDirtyAndSave()
    {
        SaveFileManager.Set(key, Items, fileName);
        OnChanged.Raise();
    }

    // The file must not return this very collection, or its cache would change without a write.
    void LoadFromSave()
    {
        var file = SaveFileManager.IsLoaded ? SaveFileManager.GetSaveFile(fileName) : null;
        (items, loadedAt) = (file?.Get<TItems>(key) ?? new(), file?.Exchanges);
    }
}
