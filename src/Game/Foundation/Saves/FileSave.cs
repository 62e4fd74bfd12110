namespace Kestrane.Game.Foundation.Saves;

/// <summary>Writes files as the versions before <see cref="SaveFileManager"/> did.</summary>
public static class FileSave
{
    /// <summary>Writes what was handed over in this frame. Everything goes to <see cref="SaveFileManager"/> now, so nothing waits.</summary>
    public static void FlushSaveQueue()
    {
    }
}
