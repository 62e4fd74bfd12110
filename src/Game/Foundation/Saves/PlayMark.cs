namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// Notes in the saves when the player last earned, spent or claimed something, which tells of two devices which one was played.
/// What the game writes by itself, at a start or while the player looks around, does not count.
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

    /// <summary>Makes a change that each device of the player makes by itself, such as a payment that is due at a start.</summary>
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
