namespace Kestrane.Game.Ui.Localization;

/// <summary>How the language is chosen. The available languages follow from the text files.</summary>
public sealed record LocalizationSettings
{
    /// <summary>Enables translation.</summary>
    public bool useLocalization = true;

    /// <summary>Whether updated texts are loaded from the bundle "localization".</summary>
    public bool useAssetBundles = true;

    /// <summary>The language code used when the player's language is not available.</summary>
    public string defaultLanguage = LocalizationManager.DEFAULT_PREF_VALUE;

    /// <summary>Whether the first start takes the system's language.</summary>
    public bool localizeToSystemDetectedLanguage = true;
}
