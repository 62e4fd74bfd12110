namespace Kestrane.Game.Ui.Localization;

/// <summary>How the game finds its language. Which ones there are follows from the files of texts.</summary>
public sealed record LocalizationSettings
{
    /// <summary>Switches all translation.</summary>
    public bool useLocalization = true;

    /// <summary>Whether newer texts are taken from the bundle "localization" when it comes.</summary>
    public bool useAssetBundles = true;

    /// <summary>The code of the language for players whose own there is none of.</summary>
    public string defaultLanguage = LocalizationManager.DEFAULT_PREF_VALUE;

    /// <summary>Whether the first start takes the system's language.</summary>
    public bool localizeToSystemDetectedLanguage = true;
}
