/*
 * A press only hands the language to LocalizationManager; the buttons repaint when its change
 * signal comes back, so the old and the new choice both update.
 */
namespace Kestrane.Game.Ui.Localization;

/// <summary>Makes a row of a list the button of one language, golden and ticked while that is the current one.</summary>
sealed class LanguageButton(LocalizedLanguage language) : Component
{
    static readonly Plate chosen = new(0xFFFFF2C4, 0xFFFFDE8A) { Corner = 40, Rim = Skin.Gold.Foot, RimWidth = 5 };

    Node imgSelected = null!;

    /// <summary>
    /// Compares references, so the language must be the very object the manager holds, not another
    /// with the same code.
    /// </summary>
    bool IsActiveLanguage => language == LocalizationManager.CurrentLanguage;

    protected override void OnCreated()
    {
        var name = Node.GetBelow<Label>()!;
        (name.IsVerbatim, name.FontSize) = (true, 58);
        imgSelected = Node.Tick(Right(34), 84);
        Buttons.Pressable(Node, Node, OnLanagueButtonPressed);
        LocalizationManager.OnLanguageChangedEvent.Add(_ => ShowState(), this);
        // The signal reports changes only, so the first look is set here.
        ShowState();
    }

    void OnLanagueButtonPressed()
    {
        if (!IsActiveLanguage)
            LocalizationManager.SetLocalizedLanguage(language);
    }

    void ShowState()
    {
        Node.Get<Image>()!.Painting = IsActiveLanguage ? chosen : Plates.Inset;
        imgSelected.ActiveSelf = IsActiveLanguage;
        imgSelected.PopIn();
    }
}
