using System.Collections;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// A collection that lives in a save file under one key. It answers from memory and writes itself whole after each change.
/// </summary>
/// <remarks>
/// One that was made before the player's data had loaded fetches its content at the first use after that; otherwise its
/// first change would write a nearly empty collection over the stored one.
/// </remarks>
public abstract class SaveCollection<TItems>(string key, string fileName)
    where TItems : class, IEnumerable, new()
{
    TItems items = new();
    bool isLoaded;

    /// <summary>Raised after each change and each reload.</summary>
    public Listeners OnChanged { get; } = new();

    protected TItems Items
    {
        get
        {
            if (!isLoaded && SaveFileManager.IsLoaded)
                LoadFromSave();
            return items;
        }
    }

    /// <summary>Takes the content from the save file again.</summary>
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

    // The file must not hand out the collection that lives here: its cache would then change before it is told to.
    void LoadFromSave()
    {
        items = SaveFileManager.IsLoaded
            ? SaveFileManager.GetSaveFile(fileName).Get<TItems>(key) ?? new()
            : new();
        isLoaded = SaveFileManager.IsLoaded;
    }
}
