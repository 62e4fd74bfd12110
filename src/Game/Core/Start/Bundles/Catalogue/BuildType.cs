namespace Kestrane.Game.Core.Start.Bundles.Catalogue;

/// <summary>How experiments change the content of a catalogue.</summary>
public enum BuildType
{
    Normal,

    /// <summary>Whole bundles have variants.</summary>
    TestedSeparate,

    /// <summary>Single assets are replaced, see <see cref="TestedAssetOverrides"/>.</summary>
    TestedCombined,
}
