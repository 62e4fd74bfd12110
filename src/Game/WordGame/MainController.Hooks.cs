using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.WordGame.Definitions;

namespace Kestrane.Game.WordGame;

/// <content>Hooks for the board and the buttons of the game screen.</content>
public sealed partial class MainController
{
    DictionaryHandler dictionary = null!;

    /// <summary>Forgets the words that were found, for another level.</summary>
    public void ResetDictionary()
    {
        dictionary.Reset();
        Canvas.DictionaryIcon.Hide();
    }

    /// <summary>Opens the definitions of the found words.</summary>
    public void ShowDictionary()
    {
        dictionary.Show();
        GameAnalyticsEvents.SendSearchDictionary(dictionary.GetTotalWords);
    }

    public void AddWordToDictionary(string newWord)
    {
        dictionary.AddNewWordPanel(newWord);
        if (Canvas.DictionaryIcon.ActiveSelf)
            return;
        Canvas.DictionaryIcon.Show();
        Canvas.DictionaryIcon.PopIn();
    }

    /// <summary>Opens the starter pack.</summary>
    public void OnSaleButtonClick() => ExperimentHelper.OpenStarterPack();
}
