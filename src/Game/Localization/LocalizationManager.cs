using Kestrane.Engine.Platform;
using Kestrane.Game.Foundation;

namespace Kestrane.Game.Localization;

/// <summary>
/// Lets the game speak the player's language. Code writes English into its labels; what stands there is said in the language
/// that was chosen, and at once in another one when that changes.
/// </summary>
public static class LocalizationManager
{
    /// <summary>The language that code writes, and that helps out where another one lacks a text.</summary>
    public const string DefaultCode = "EN";

    const string ChoiceKey = "currentLanguage";

    static readonly XMLDatabase[] allDatabases = Enum.GetValues<XMLDatabase>();
    static readonly PerGame<State> state = new(() => new());

    public static readonly Signal<LocalizedLanguage> OnLanguageChangedEvent = new();

    /// <summary>False when the content has no texts at all: everything then stands there as code writes it.</summary>
    public static bool IsActive => Languages.Count > 0;

    public static IReadOnlyList<LocalizedLanguage> Languages => state.Value.Shelf.Languages;

    public static LocalizedLanguage CurrentLanguage => state.Value.Current;

    /// <summary>Sets all labels of the running game in its own letters and translates them, from now on.</summary>
    public static void Start()
    {
        Fonts.Default = Texts.Plain;
        Fonts.Fallbacks = [Texts.Strong, .. Fonts.Fallbacks];
        Fonts.Translation = text => Find(text) ?? CurrentLanguage.WriteNumbers(text);
        Speak();
    }

    public static void SetLocalizedLanguage(LocalizedLanguage language)
    {
        QVPrefs.SetString(ChoiceKey, language.Code, forcePlayerPrefs: true);
        if (language == CurrentLanguage)
            return;
        state.Value.Current = language;
        Speak();
        OnLanguageChangedEvent.Raise(language);
    }

    /// <summary>Takes newer texts and further languages from a bundle that was fetched.</summary>
    public static void InitializeFromBundle(Bundle bundle)
    {
        state.Value.Read(bundle);
        Speak();
    }

    /// <summary>The text of a tag, empty when there is none. The given tables are asked in turn, the general one last.</summary>
    public static string GetTextWithTag(string tag, params ReadOnlySpan<XMLDatabase> databases)
    {
        if (state.Value.Say(tag, databases) is { } text)
            return text;
        Log.Info($"[Localization] Cannot get text from tag: {tag}.");
        return "";
    }

    /// <summary>What an English text or a tag is in the player's language; none for a text that no table has.</summary>
    public static string? Find(string text) =>
        state.Value.Shelf.Phrases.Find(text) is var (tag, values) && state.Value.Say(tag, allDatabases) is { } said
            ? Phrases.Fill(said, [.. values.Select(CurrentLanguage.WriteNumbers)])
            : null;

    // It sets every label anew.
    static void Speak() => Fonts.Language = CurrentLanguage.Code.ToLowerInvariant();

    sealed class State
    {
        readonly HashSet<(LocalizedLanguage, string)> missing = [];

        public State()
        {
            Shelf = new(Resources.Bundle);
            var chosen = QVPrefs.GetString(ChoiceKey, forcePlayerPrefs: true);
            Current = (chosen == "" ? OfSystem() : Shelf.Find(chosen)) ?? Shelf.Default;
        }

        public LanguageShelf Shelf { get; private set; }

        public LocalizedLanguage Current { get; set; }

        public void Read(Bundle bundle)
        {
            Shelf = new([bundle, .. Shelf.Bundles]);
            Current = Shelf.Find(Current.Code) ?? Shelf.Default;
        }

        /// <summary>The text of a tag in the current language or else in English.</summary>
        public string? Say(string tag, ReadOnlySpan<XMLDatabase> databases)
        {
            if (Current.Find(tag, databases) is { } text)
                return text;
            if (Shelf.Default.Find(tag, databases) is { } spare)
            {
                if (missing.Add((Current, tag)))
                    Log.Error($"[Localization] There is no {Current.Name} text for '{tag}'.");
                return spare;
            }
            return null;
        }

        // Chinese has names that begin alike: the last one that fits is the closest.
        LocalizedLanguage? OfSystem()
        {
            var found = Shelf.Languages.LastOrDefault(language => Device.Language.Contains(language.Name));
            if (found is not null)
                QVPrefs.SetString(ChoiceKey, found.Code, forcePlayerPrefs: true);
            return found;
        }
    }
}
