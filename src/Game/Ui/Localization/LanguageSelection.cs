namespace Kestrane.Game.Ui.Localization;

/// <summary>The list that the player chooses a language from. Everything on screen follows at once.</summary>
public sealed class LanguageSelection : QVWindow
{
    protected override void OnCreated()
    {
        var list = Card("Language", (860, 1040)).List(at => at.Fill(left: 44, top: 130, right: 44, bottom: 50));
        foreach (var language in LocalizationManager.Languages)
            list.Row(language.LanguageFlag, language.DisplayName).Add(new LanguageButton(language));
    }
}
