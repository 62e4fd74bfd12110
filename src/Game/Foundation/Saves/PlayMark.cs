namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// Notes in the saves when the player last earned, spent or claimed something. Where the saves of two devices differ, the later
/// note shows which were played last. What the game changes by itself does not count.
/// </summary>
public static class PlayMark
{
    public const string Key = "lastPlay";

    static readonly PerGame<bool> isIgnored = new(() => false);

    public static void Note()
    {
        if (SaveFileManager.IsLoaded && !isIgnored.Value)
            SaveFileManager.Set(Key, Math.Max(SaveTransfer.Now, SaveFileManager.Get<long>(Key) + 1));
    }

    /// <summary>Makes a change that does not count as play, such as a payment that the game makes by itself at a start.</summary>
    public static void Ignore(Action change)
    {
        var before = isIgnored.Value;
        isIgnored.Value = true;
        try
        {
            change();
        }
        finally
        {
            isIgnored.Value = before;
        }
    }
}
