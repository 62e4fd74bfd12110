using Kestrane.Engine.Core;
using Kestrane.Engine.Typography.Shaping;

namespace Kestrane.Engine.Typography;

/// <summary>The running game's default font settings.</summary>
public static class Fonts
{
    static readonly PerGame<FontCache> shelf = new(() => new());

    /// <summary>The face of every text that names none.</summary>
    public static Face Default
    {
        get => Shelf.Default;
        set
        {
            Shelf.Default = value;
            Shelf.Change();
        }
    }

    /// <summary>The faces that are tried, before the default one, for letters that a text's own face lacks.</summary>
    public static IReadOnlyList<Face> Fallbacks
    {
        get => Shelf.Fallbacks;
        set
        {
            Shelf.Fallbacks = value;
            Shelf.Change();
        }
    }

    /// <summary>Whether texts show what is marked as bold in bold letters.</summary>
    public static bool HasBold
    {
        get => Shelf.HasBold;
        set
        {
            Shelf.HasBold = value;
            Shelf.Change();
        }
    }

    /// <summary>The language of the texts, such as "hi"; some glyphs differ between languages.</summary>
    public static string Language
    {
        get => Shelf.Language.Name;
        set
        {
            Shelf.Language = new(value);
            Shelf.Change();
        }
    }

    /// <summary>Translates the texts that code sets; when null they are shown as written.</summary>
    public static Func<string, string>? Translation
    {
        get => Shelf.Translation;
        set
        {
            Shelf.Translation = value;
            Shelf.Change();
        }
    }

    internal static FontCache Shelf => shelf.Value;
}
