namespace Kestrane.Game.Ui.Localization;

/// <summary>The list that the player chooses a language from. Everything on screen follows at once.</summary>
public sealed class LanguageSelection : QVWindow
{
    protected override void OnCreated()
    {
        var list = Card("Language", (860, 1040)).List(at => at.Fill(left: 44, top: 130, right: 44, bottom: 50));
        foreach (var language in LocalizationManager.Languages)
            Add(list, language);
    }

    void Add(ScrollView list, LocalizedLanguage language)
    {
        var row = list.Row(language.LanguageFlag, language.DisplayName);
        row.GetBelow<Label>()!.IsVerbatim = true;
        var mark = row.Plate(Plate.Round(Skin.Green), Right(34), (84, 84)).Node;
        mark.Sign(Sign.Check, Middle(), 72);
        mark.ActiveSelf = language == LocalizationManager.CurrentLanguage;
        Buttons.Pressable(row, row, () => LocalizationManager.SetLocalizedLanguage(language));
        LocalizationManager.OnLanguageChangedEvent.Add(Mark, this);

        void Mark(LocalizedLanguage chosen)
        {
            mark.ActiveSelf = language == chosen;
            mark.PopIn();
        }
    }
}
