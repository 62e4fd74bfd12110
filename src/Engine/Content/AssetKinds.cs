/*
 * Derives an asset's kind from the last extension of its path alone, ignoring case: "Icons/A.PNG"
 * is a Picture, a path without an extension is Other.
 */
namespace Kestrane.Engine.Content;

static class AssetKinds
{
    public static AssetKind Of(string path) =>
        Path.GetExtension(path).ToLowerInvariant() switch
        {
            ".txt" or ".json" or ".csv" or ".xml" or ".html" => AssetKind.Text,
            ".png" or ".webp" or ".jpg" => AssetKind.Picture,
            ".sheet" => AssetKind.Sheet,
            ".ttf" or ".otf" => AssetKind.Font,
            ".wav" => AssetKind.Sound,
            _ => AssetKind.Other,
        };
}
