namespace Kestrane.Game.Core.Start.Bundles;

/// <summary>The bundles that the studio's games share. A bundle's name is the member's, in lower case.</summary>
public enum BundleType
{
    BattlePass, PointEvent, Fonts, Emotes, Avatars, SpecialEvent, Tutorial, Data, SaleBanners, CassetteData,
    Databases, GameBoard, Popups, Localization, LanguageEnglish, LanguageFrench, LanguageSpanish, LanguagePortuguese,
    LanguageGerman, LanguageDutch, LanguageDanish, LanguageSwedish, LanguageItalian, LanguagePolish, LanguageCzech,
    LanguageChinese, LanguageKorean, LanguageHindi, LanguageJapanese, GameData,
}
