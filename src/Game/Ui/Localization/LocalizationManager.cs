using System.Collections;
using Kestrane.Engine.Platform;

namespace Kestrane.Game.Ui.Localization;

/// <summary>
/// Translates the game. Code writes English into labels; they show it in the chosen language and update when the language
/// changes.
/// </summary>
public static class LocalizationManager
{
    /// <summary>The source language, and the fallback for missing texts.</summary>
    public const string DEFAULT_PREF_VALUE = "EN";

    public const string LANG_PREF_KEY = "currentLanguage";

    /// <summary>The bundle with updated texts.</summary>
    public const string BundleName = "localization";

    const string SettingsName = "LocalizationSettings";

    /// <summary>The file name prefix of each table; the language code follows it.</summary>
    public static readonly IReadOnlyDictionary<XMLDatabase, string> XMLFileKey = new Dictionary<XMLDatabase, string>
    {
        [XMLDatabase.General] = "strings",
        [XMLDatabase.PlayerInfoStatic] = "PIS",
        [XMLDatabase.Tutorial] = "Tut",
        [XMLDatabase.Data] = "Data",
        [XMLDatabase.Quests] = "Quests",
        [XMLDatabase.Notes] = "Notes",
        [XMLDatabase.SpecialEvents] = "SpecialEvents",
    };

    static readonly Face[] fallbacks = [Texts.Strong, new("NotoSans"), new("NotoSansSymbols"), new("NotoEmoji")];

    static readonly PerGame<State> state = new(() => new());

    /// <summary>Raised with the starting language, and with whether there are any texts.</summary>
    public static readonly Signal<LocalizedLanguage, bool> OnLocalizationInitializedEvent = new();

    public static readonly Signal<LocalizedLanguage> OnLanguageChangedEvent = new();

    /// <summary>False when translation is switched off or the content has no texts.</summary>
    public static bool IsActive => state.Value.Settings.useLocalization && Languages.Count > 0;

    public static IReadOnlyList<LocalizedLanguage> Languages => state.Value.Shelf.Languages;

    public static LocalizedLanguage CurrentLanguage => state.Value.Current;

    /// <summary>Downloads a bundle, given its name and address, and hands it over; the bundle manager provides it.</summary>
    public static Func<string, string, Action<Bundle?>, IEnumerator>? DownloadBundle
    {
        get => state.Value.DownloadBundle;
        set => state.Value.DownloadBundle = value;
    }

    /// <summary>Installs translation and the language's font for all labels.</summary>
    public static void Initialize()
    {
        Log.Info("[Localization] Initialize");
        Fonts.Default = Texts.Plain;
        ApplyLanguageToLabels();
        OnLocalizationInitializedEvent.Raise(CurrentLanguage, IsActive);
    }

    public static void SetLocalizedLanguage(LocalizedLanguage language)
    {
        QVPrefs.SetString(LANG_PREF_KEY, language.LanguageCode, forcePlayerPrefs: true);
        if (language == CurrentLanguage)
            return;
        state.Value.Current = language;
        ApplyLanguageToLabels();
        OnLanguageChangedEvent.Raise(language);
    }

    /// <summary>Loads updated texts from their bundle, if it is available.</summary>
    public static void InitializeFromBundles(Bundle? bundle)
    {
        if (!state.Value.Settings.useAssetBundles)
            return;

        Log.Info("[Localization] Init from asset bundles");
        if (bundle is not null && !Log.Guard("[Localization]", () => AssignTextFilesFromBundle(bundle)))
            Log.Warning("[Localization] Could not load asset bundle localizations, keeping localization that app was built with");
    }

    /// <summary>Loads updated settings, texts and languages from a bundle. What the bundle lacks is left unchanged.</summary>
    public static void AssignTextFilesFromBundle(Bundle bundle)
    {
        Log.Info($"[Localization] Assign text files from bundle '{bundle.Name}'");
        state.Value.Read(bundle);
        ApplyLanguageToLabels();
    }

    /// <summary>Downloads the bundle that a language needs, then switches to that language.</summary>
    public static IEnumerator RequestLanguageBundle(LocalizedLanguage language)
    {
        Log.Info("request lang bundle");
        if (language.AssetBundleName != "")
        {
            var address = $"{Settings.Current.LanguageBundlePath}/Android/{language.AssetBundleName}";
            Log.Info($"[Localization] Fetch language bundle '{language.AssetBundleName}' at path {address}");
            Bundle? bundle = null;
            yield return DownloadBundle?.Invoke(language.AssetBundleName, address, loaded => bundle = loaded);
            if (bundle is not null && Log.Guard("[Localization]", () => AssignTextFilesFromBundle(bundle)))
                Log.Info("[Localization] Language bundle loaded");
            else
                Log.Warning($"[Localization] There is no bundle for {language.LanguageName}.");
        }
        SetLocalizedLanguage(state.Value.Shelf.Find(language.LanguageCode) ?? language);
    }

    /// <summary>The text of a tag in one of the tables; empty, with a line in the log, when there is none.</summary>
    public static string GetTextWithTag(string tag, XMLDatabase database = XMLDatabase.General)
    {
        if (state.Value.Lookup(tag, database) is { } text)
            return text;
        Log.Info($"[Localization] Cannot get text from tag: {tag}.");
        return "";
    }

    /// <summary>The text of a tag, or null. The given tables are searched in order, the general one last.</summary>
    public static string? GetTextWithTag(string tag, IEnumerable<XMLDatabase> databases) =>
        databases.Select(database => GetTextWithTag(tag, database)).FirstOrDefault(text => text != "") ?? state.Value.Lookup(tag);

    /// <summary>The text of a tag in a language that need not be the player's, or null.</summary>
    public static string? GetTextWithTag(string tag, string languageCode, XMLDatabase database = XMLDatabase.General) =>
        state.Value.Shelf.Find(languageCode)?.Find(tag, database);

    /// <summary>Translates an English text or a tag; null if no table has it.</summary>
    public static string? Find(string text) =>
        state.Value.Shelf.Phrases.Find(text) is var (tag, values, phraseGaps)
        && XMLFileKey.Keys.Select(database => state.Value.Lookup(tag, database)).OfType<string>().FirstOrDefault() is { } said
            ? Phrases.Fill(said, [.. values.Select((value, gap) => Say(value, phraseGaps.Contains($"{gap}")))])
            : null;

    static string Say(string value, bool isPhrase) =>
        (isPhrase ? Find(value) : null) ?? CurrentLanguage.WriteNumbers(value);

    static string Translate(string text)
    {
        if (Find(text) is { } translated)
            return translated;
        if (GameInstance.Current.Options.Development && Phrases.HasWords(text) && state.Value.Unknown.Add(text))
            Log.Warning($"[Localization] No table knows the text '{text}'.");
        return CurrentLanguage.WriteNumbers(text);
    }

    // Changing these lays every label out anew.
    static void ApplyLanguageToLabels()
    {
        Fonts.Translation = IsActive ? Translate : null;
        Fonts.Fallbacks = CurrentLanguage.FontAsset is { } own ? [own, .. fallbacks] : fallbacks;
        Fonts.HasBold = !CurrentLanguage.DisableBoldText;
        Fonts.Language = CurrentLanguage.LanguageCode.ToLowerInvariant();
    }

    sealed class State
    {
        readonly HashSet<(LocalizedLanguage, string)> missing = [];

        public State()
        {
            Settings = Json.Read<LocalizationSettings>(Resources.Text(SettingsName)) ?? new();
            Shelf = new(Resources.Bundle);
            Current = GetCurrentLanguage();
        }

        public LocalizationSettings Settings { get; private set; }

        public LanguageShelf Shelf { get; private set; }

        public LocalizedLanguage Current { get; set; }

        public Func<string, string, Action<Bundle?>, IEnumerator>? DownloadBundle { get; set; }

        /// <summary>The untranslated texts that were already reported.</summary>
        public HashSet<string> Unknown { get; } = [];

        public void Read(Bundle bundle)
        {
            Settings = Json.Read<LocalizationSettings>(bundle.Text(SettingsName)) ?? Settings;
            Shelf = new([bundle, .. Shelf.Bundles]);
            Current = GetCurrentLanguage();
        }

        /// <summary>The text of a tag in the current language or else in English.</summary>
        public string? Lookup(string tag, XMLDatabase database = XMLDatabase.General)
        {
            if (Current.Find(tag, database) is { } text)
                return text;
            if (Shelf.Default.Find(tag, database) is { } spare)
            {
                if (missing.Add((Current, tag)))
                    Log.Error($"[Localization] There is no {Current.LanguageName} text for '{tag}'.");
                return spare;
            }
            return null;
        }

        // The stored choice, else the device's language, else the default.
        LocalizedLanguage GetCurrentLanguage()
        {
            var chosen = QVPrefs.GetString(LANG_PREF_KEY, forcePlayerPrefs: true);
            var language = (chosen == "" ? AutoDetect() : Shelf.Find(chosen)) ?? Shelf.Find(Settings.defaultLanguage) ?? Shelf.Default;
            if (chosen == "" && Shelf.Languages.Count > 0)
                QVPrefs.SetString(LANG_PREF_KEY, language.LanguageCode, forcePlayerPrefs: true);
            return language;
        }

        // Several Chinese language names share a prefix; the last match is the most specific.
        LocalizedLanguage? AutoDetect()
        {
            if (!Settings.localizeToSystemDetectedLanguage)
                return null;
            Log.Info($"[Localization] System default language: {Device.Language}");
            return Shelf.Languages.LastOrDefault(language => Device.Language.Contains(language.LanguageName));
        }
    }
}
