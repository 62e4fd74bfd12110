using System.Collections.Concurrent;
using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Sound;
using SkiaSharp;

namespace Kestrane.Engine.Content;

/// <summary>
/// The built-in assets, found by path without extension: <c>Resources.Picture("Icons/Coin")</c>. A missing asset is null and is
/// logged once. <see cref="Bundle"/> does not log.
/// </summary>
public static class Resources
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>The bundle that holds them.</summary>
    public static Bundle Bundle => state.Value.Bundle;

    /// <summary>A text.</summary>
    public static string? Text(string path) => Bundle.Text(path) ?? Missing<string>(path, AssetKind.Text);

    /// <summary>An immutable value that is parsed from a text once.</summary>
    public static T? Share<T>(string path, Func<byte[], T> make)
        where T : class =>
        Bundle.Share(path, AssetKind.Text, make) ?? Missing<T>(path, AssetKind.Text);

    /// <summary>The raw bytes of any asset.</summary>
    public static byte[]? Bytes(string path) => Bundle.Bytes(path) ?? Missing<byte[]>(path);

    /// <summary>A picture; development builds return a conspicuous placeholder for a missing one.</summary>
    public static Picture? Picture(string path) =>
        Bundle.Picture(path) ?? Missing<Picture>(path, AssetKind.Picture) ?? Placeholder.Picture;

    /// <summary>The sprites of a sheet, in the sheet's order.</summary>
    public static IReadOnlyList<Picture> Pictures(string sheet) =>
        Bundle.Pictures(sheet) ?? Missing<IReadOnlyList<Picture>>(sheet, AssetKind.Sheet) ?? [];

    /// <summary>A font.</summary>
    public static SKTypeface? Typeface(string path) => Bundle.Typeface(path) ?? Missing<SKTypeface>(path, AssetKind.Font);

    /// <summary>A sound.</summary>
    public static SoundClip? Sound(string path) => Bundle.Sound(path) ?? Missing<SoundClip>(path, AssetKind.Sound);

    // A damaged one was logged by the bundle.
    static T? Missing<T>(string path, AssetKind? kind = null)
        where T : class
    {
        if (!Bundle.Has(path, kind) && state.Value.Missed.TryAdd((path, kind), true))
            Log.Error($"[Resources] There is no '{path}'{(kind is null ? "" : $" of the kind {kind}")}.");
        return null;
    }

    sealed class State : IDisposable
    {
        // An empty zip archive.
        static readonly byte[] noAssets = [.. "PK\x5\x6"u8, .. new byte[18]];

        public Bundle Bundle { get; } = Open();

        public ConcurrentDictionary<(string, AssetKind?), bool> Missed { get; } = new();

        public void Dispose() => Bundle.Dispose();

        static Bundle Open()
        {
            try
            {
                return Bundle.Open(Path.Combine(GameInstance.Current.Options.ContentFolder, "resources.bundle"));
            }
            catch (Exception e)
            {
                Log.Error("[Resources] The built-in content cannot be read", e);
                return Bundle.Open(noAssets, "resources");
            }
        }
    }
}
