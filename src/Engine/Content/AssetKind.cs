namespace Kestrane.Engine.Content;

/// <summary>The type of a bundle's asset, as given by its file extension.</summary>
public enum AssetKind
{
    /// <summary>Anything else.</summary>
    Other,

    /// <summary>Text of any format.</summary>
    Text,

    /// <summary>A picture.</summary>
    Picture,

    /// <summary>The rectangles of the sprites in the picture of the same name.</summary>
    Sheet,

    /// <summary>A font.</summary>
    Font,

    /// <summary>A sound.</summary>
    Sound,
}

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
