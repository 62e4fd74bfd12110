namespace Kestrane.Game.Core.Bundles;

/// <summary>The bundles that the maker's games have in common. Each is called as its member, in lower case.</summary>
public enum BundleType
{
    BattlePass, PointEvent, Fonts, Emotes, Avatars, SpecialEvent, Tutorial, Data, SaleBanners, CassetteData,
    Databases, GameBoard, Popups, Localization, LanguageEnglish, LanguageFrench, LanguageSpanish, LanguagePortuguese,
    LanguageGerman, LanguageDutch, LanguageDanish, LanguageSwedish, LanguageItalian, LanguagePolish, LanguageCzech,
    LanguageChinese, LanguageKorean, LanguageHindi, LanguageJapanese, GameData,
}
