/*
 * Collects language codes from the bundles' file names and lets each language open its tables
 * through the same bundles, earlier ones first.
 */
namespace Kestrane.Game.Ui.Localization;

/// <summary>The languages found in a set of bundles. If several bundles have the same file, the first wins.</summary>
sealed class LanguageShelf
{
    static readonly string mainFile = $"{LocalizationManager.XMLFileKey[XMLDatabase.General]}-";

    public LanguageShelf(params Bundle[] bundles)
    {
        // Comes first, since the check for enabled languages below already reads files through
        // Open.
        Bundles = bundles;
        // "strings-DE" yields DE, listed once even if several bundles have it.
        var codes = from path in bundles.SelectMany(bundle => bundle.Paths(AssetKind.Text))
                    let file = Path.GetFileNameWithoutExtension(path)
                    where file.StartsWith(mainFile)
                    select file[mainFile.Length..];
        Languages =
        [
            .. codes.Distinct().Order().Select(code => new LocalizedLanguage(code, Open))
                .Where(language => language.IsLanguageEnabled),
        ];
        // Where EN is missing or disabled, it still gets an object here, outside Languages.
        Default = Find(LocalizationManager.DEFAULT_PREF_VALUE) ?? new(LocalizationManager.DEFAULT_PREF_VALUE, Open);
        Phrases = new(Default.Tables);
    }

    public Bundle[] Bundles { get; }

    public IReadOnlyList<LocalizedLanguage> Languages { get; }

    /// <summary>The source language, English.</summary>
    public LocalizedLanguage Default { get; }

    /// <summary>Recognises source texts.</summary>
    public Phrases Phrases { get; }

    public LocalizedLanguage? Find(string code) => Languages.FirstOrDefault(language => language.LanguageCode == code);

    /// <summary>
    /// The first bundle with the file supplies the whole table; tags are not merged across bundles.
    /// </summary>
    TextTable? Open(string file) =>
        Bundles.Select(bundle => bundle.Share(file, AssetKind.Text, TextTable.Read)).FirstOrDefault(table => table is not null);
}
