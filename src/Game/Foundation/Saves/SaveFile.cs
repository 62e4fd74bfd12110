using System.Text.Json;

namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// One named set of a player's values, held in memory. A back end loads and stores it. It can contain sub-files.
/// </summary>
public sealed partial class SaveFile
{
    const string MostRecentSubfileKey = "mostRecentSubfileChanged";

    readonly TypedValues values = new();
    readonly SaveFile? parent;
    LRUCache<string, object>? valueCache;

    internal SaveFile(string fileName, SaveFile? parent = null)
    {
        FileName = fileName;
        this.parent = parent;
    }

    public string FileName { get; }

    /// <summary>Changed since it was last written.</summary>
    public bool IsDirty { get; set; }

    /// <summary>
    /// Whether the content differs from that at its last timestamp. Writing the same value only makes it dirty.
    /// </summary>
    public bool IsChanged { get; internal set; }

    public bool IsEmpty => values.IsEmpty;

    public IEnumerable<string> Keys => values.Keys;

    /// <summary>How often values were exchanged for others. Collections load anew after each time.</summary>
    public int Exchanges { get; private set; }

    /// <summary>The whole content as JSON.</summary>
    public string Text => values.Text;

    /// <summary>Lives in memory only.</summary>
    public bool CacheOnly { get; internal init; }

    public Dictionary<string, SaveFile> Subfiles { get; } = [];

    public bool SubfilesDirty { get; private set; }

    public bool IsSubfile => parent is not null;

    public SaveFile Parent => parent ?? this;

    /// <summary>Whether reads and writes go through the cache of recent values.</summary>
    internal bool UseValueCache { get; private set; }

    /// <summary>The whole content as bytes.</summary>
    internal byte[] Content => values.Utf8;

    public T? Get<T>(string key, T? defaultValue = default)
    {
        if (!IsSafeOp())
        {
            Log.Error($"Unsafe load attempt - {key}");
            return defaultValue;
        }
        if (!UseValueCache)
            return values.Get(key, defaultValue);
        if (valueCache!.TryGet(key, out var known) && known is T value)
            return value;
        var found = values.Get(key, defaultValue);
        Remember(key, found);
        return found;
    }

    public void Set<T>(string key, T value, bool forceSave = false)
    {
        if (!IsSafeOp())
        {
            Log.Error($"Unsafe save attempt - {key}");
            return;
        }
        IsChanged |= values.Set(key, value);
        valueCache?.Remove(key);
        if (UseValueCache)
            Remember(key, value);
        MarkDirty();
        parent?.Set(MostRecentSubfileKey, FileName);
        if (forceSave)
            SaveFileManager.SaveNow();
    }

    public bool IsSet(string key) => values.Has(key);

    public void Delete(string key)
    {
        IsChanged |= values.Remove(key);
        valueCache?.Remove(key);
        MarkDirty();
    }

    /// <summary>Deletes the values under some keys, and puts others in their place.</summary>
    public void Exchange(IEnumerable<string> keys, Dictionary<string, JsonElement> others)
    {
        foreach (var key in keys.ToList())
            Delete(key);
        foreach (var (key, value) in others)
            Set(key, value);
        Exchanges++;
    }

    /// <summary>The named file inside this one, created when missing.</summary>
    public SaveFile? Subfile(string name)
    {
        if (IsSubfile)
        {
            Log.Error("Cannot create subfile of subfile!");
            return null;
        }
        if (Subfiles.TryGetValue(name, out var known))
            return known;
        var created = Subfiles[name] = new SaveFile(name, this);
        created.MarkDirty();
        return created;
    }

    /// <summary>Replaces the whole content; throws and changes nothing when the JSON is malformed.</summary>
    public void OverwriteWithJson(string json)
    {
        values.Text = json;
        IsChanged = true;
        valueCache?.Clear();
        MarkDirty();
    }

    /// <summary>Applies content from another device, without counting it as a local change.</summary>
    internal void TakeOver(string json)
    {
        OverwriteWithJson(json);
        IsChanged = false;
    }

    internal void UseCache(bool use, int capacity)
    {
        UseValueCache = use;
        if (use)
            valueCache ??= new(capacity);
    }

    internal void Load(byte[] content)
    {
        values.Utf8 = content;
        valueCache?.Clear();
        IsDirty = false;
    }

    /// <summary>Puts changed sub-files into this file's own values.</summary>
    internal void PackSubfiles()
    {
        if (!SubfilesDirty)
            return;
        foreach (var (name, file) in Subfiles.Where(each => each.Value.IsDirty).ToList())
        {
            if (file.values.IsEmpty)
            {
                Subfiles.Remove(name);
                Delete(SubfileKey(name));
                continue;
            }
            Set(SubfileKey(name), file.values.Text);
            file.IsDirty = false;
        }
        Set(SaveFileManager.KeySubfileList, Subfiles.Keys.ToList());
    }

    /// <summary>Fills the sub-files from this file's own values.</summary>
    internal void ParseSubfiles()
    {
        if (IsSet(SaveFileManager.KeySubfilesLegacyDict))
            MigrateLegacySubfilesDict();
        if (!IsSet(SaveFileManager.KeySubfileList))
            return;
        foreach (var name in Get<List<string>>(SaveFileManager.KeySubfileList) ?? [])
        {
            if (Get(SubfileKey(name), "") is { Length: > 0 } text)
                Subfile(name)!.OverwriteWithJson(text);
        }
    }

    // Callers may modify a list or record that they get, and the cache must keep matching the file.
    void Remember(string key, object? value)
    {
        if (value is string or ValueType)
            valueCache!.Set(key, value);
    }

    static string SubfileKey(string name) => string.Format(SaveFileManager.KeySubfileFmt, name);

    void MigrateLegacySubfilesDict()
    {
        if (Get<Dictionary<string, string>>(SaveFileManager.KeySubfilesLegacyDict) is not { } old)
            return;
        var filled = old.Where(each => !string.IsNullOrEmpty(each.Value)).ToList();
        foreach (var (name, text) in filled)
            Set(SubfileKey(name), text);
        Set(SaveFileManager.KeySubfileList, filled.ConvertAll(each => each.Key));
        Delete(SaveFileManager.KeySubfilesLegacyDict);
    }

    void MarkDirty()
    {
        if (parent is not null)
        {
            parent.IsDirty = true;
            parent.SubfilesDirty = true;
        }
        IsDirty = true;
    }

    bool IsSafeOp()
    {
        if (CacheOnly || SaveFileManager.AllowOps(Parent.FileName))
            return true;
        Log.Error($"Early operation - {FileName}");
        return false;
    }
}
