namespace Kestrane.Game.Ui.Localization;

/// <summary>All languages that a few bundles have texts for. Where several have the same file, the first one counts.</summary>
sealed class LanguageShelf
{
    static readonly string mainFile = $"{LocalizationManager.XMLFileKey[XMLDatabase.General]}-";

    public LanguageShelf(params Bundle[] bundles)
    {
        Bundles = bundles;
        var codes = from path in bundles.SelectMany(bundle => bundle.Paths(AssetKind.Text))
                    let file = Path.GetFileNameWithoutExtension(path)
                    where file.StartsWith(mainFile)
                    select file[mainFile.Length..];
        Languages =
        [
            .. codes.Distinct().Order().Select(code => new LocalizedLanguage(code, Open)).Where(language => language.IsLanguageEnabled),
        ];
        Default = Find(LocalizationManager.DEFAULT_PREF_VALUE) ?? new(LocalizationManager.DEFAULT_PREF_VALUE, Open);
        Phrases = new(Default.Tables);
    }

    public Bundle[] Bundles { get; }

    public IReadOnlyList<LocalizedLanguage> Languages { get; }

    /// <summary>The one that code writes.</summary>
    public LocalizedLanguage Default { get; }

    /// <summary>The texts that code writes.</summary>
    public Phrases Phrases { get; }

    public LocalizedLanguage? Find(string code) => Languages.FirstOrDefault(language => language.LanguageCode == code);

    TextTable? Open(string file) =>
        Bundles.Select(bundle => bundle.Share(file, AssetKind.Text, TextTable.Read)).FirstOrDefault(table => table is not null);
}
