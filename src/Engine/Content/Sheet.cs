/*
 * Cuts one whole picture into named sprites, in line order; a single malformed line throws, so no
 * sprites are returned at all.
 */
using System.Globalization;
using System.Text;
using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.Content;

/// <summary>Parses a sheet's sprites, one per line: name, left, top, width, height.</summary>
static class Sheet
{
    public static Picture[] Read(byte[] content, Picture whole) =>
        [.. Encoding.UTF8.GetString(content)
            .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(line => Part(line.Split(' '), whole))];

    static Picture Part(string[] words, Picture whole)
    {
        // Splitting at single spaces means that a name cannot contain one, and a doubled space
        // leaves an empty word that int.Parse rejects.
        var numbers = words[1..].Select(word => int.Parse(word, CultureInfo.InvariantCulture)).ToArray();
        // "coin 0 32 16 16" spans 0 to 16 across and 32 to 48 down.
        return new(whole, SKRectI.Create(numbers[0], numbers[1], numbers[2], numbers[3]), words[0]);
    }
}
