using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Sound;
using SkiaSharp;

namespace Kestrane.Engine.Content;

/// <summary>
/// What the program brings along, found by its path without ending: <c>Resources.Picture("Icons/Coin")</c>. What is missing
/// is none and leaves one line in the log; <see cref="Bundle"/> answers without one.
/// </summary>
public static class Resources
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>The bundle that holds them.</summary>
    public static Bundle Bundle => state.Value.Bundle;

    /// <summary>A text.</summary>
    public static string? Text(string path) => Bundle.Text(path) ?? state.Value.Miss<string>("text", path);

    /// <summary>The plain content of anything.</summary>
    public static byte[]? Bytes(string path) => Bundle.Bytes(path) ?? state.Value.Miss<byte[]>("asset", path);

    /// <summary>A picture; for development a missing one is replaced by one that catches the eye.</summary>
    public static Picture? Picture(string path) =>
        Bundle.Picture(path) ?? state.Value.Miss<Picture>("picture", path) ?? Placeholder.Picture;

    /// <summary>The parts of a picture sheet, in its own order.</summary>
    public static IReadOnlyList<Picture> Pictures(string sheet) =>
        Bundle.Pictures(sheet) is { Count: > 0 } parts ? parts : state.Value.Miss<Picture[]>("picture sheet", sheet) ?? [];

    /// <summary>A font.</summary>
    public static SKTypeface? Typeface(string path) =>
        Bundle.Typeface(path) ?? state.Value.Miss<SKTypeface>("font", path);

    /// <summary>A sound.</summary>
    public static SoundClip? Sound(string path) => Bundle.Sound(path) ?? state.Value.Miss<SoundClip>("sound", path);

    sealed class State : IDisposable
    {
        readonly HashSet<string> missed = [];

        public Bundle Bundle { get; } = Open();

        public void Dispose() => Bundle.Dispose();

        public T? Miss<T>(string what, string path)
            where T : class
        {
            lock (missed)
            {
                if (missed.Add(what + path) && !Bundle.Has(path))
                    Log.Error($"[Resources] There is no {what} '{path}'.");
            }
            return null;
        }

        static Bundle Open()
        {
            try
            {
                return Bundle.Open(Path.Combine(GameInstance.Current.Options.ContentFolder, "resources.bundle"));
            }
            catch (Exception e)
            {
                Log.Error("[Resources] The program's own content cannot be read", e);
                return Bundle.Empty("resources");
            }
        }
    }
}
