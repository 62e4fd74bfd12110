using Kestrane.Engine.Core;

namespace Kestrane.Engine.Typography;

/// <summary>What the running game's texts are set in unless they say otherwise.</summary>
public static class Fonts
{
    static readonly PerGame<FontShelf> shelf = new(() => new());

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

    /// <summary>The faces that stand in, before the default one, for letters that a text's own face lacks.</summary>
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

    /// <summary>The language that is written, such as "hi"; some letters look different from one language to the next.</summary>
    public static string Language
    {
        get => Shelf.Language.Name;
        set
        {
            Shelf.Language = new(value);
            Shelf.Change();
        }
    }

    /// <summary>Turns what code writes into what the player reads; without it texts are shown as they are written.</summary>
    public static Func<string, string>? Translation
    {
        get => Shelf.Translation;
        set
        {
            Shelf.Translation = value;
            Shelf.Change();
        }
    }

    internal static FontShelf Shelf => shelf.Value;
}
