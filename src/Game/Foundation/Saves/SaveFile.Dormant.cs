/*
 * Removes sub-files or the whole content from memory and marks the file dirty, so a later save can
 * store the result.
 */
namespace Kestrane.Game.Foundation.Saves;

/// <content>The game does not call these.</content>
public sealed partial class SaveFile
{
    public string MostRecentSubfile => Parent.Get(MostRecentSubfileKey, "")!;

    public void DeleteSubfile(string name)
    {
        if (!Subfiles.Remove(name))
            return;
        // ParseSubfiles reads this list to find sub-files.
        Set(SaveFileManager.KeySubfileList, Subfiles.Keys.ToList());
        Delete(SubfileKey(name));
    }

    internal void Clear()
    {
        values.Clear();
        IsChanged = true;
        valueCache?.Clear();
        Subfiles.Clear();
        MarkDirty();
    }
}
