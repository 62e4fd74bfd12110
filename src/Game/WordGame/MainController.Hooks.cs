using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.WordGame.Definitions;

namespace Kestrane.Game.WordGame;

/// <content>What other parts of the screen ask of it.</content>
public sealed partial class MainController
{
    DictionaryHandler dictionary = null!;

    public bool IsDictionaryOpen => dictionary.IsDictionaryOpen;

    /// <summary>Forgets the words that were found, for another level.</summary>
    public void ResetDictionary()
    {
        dictionary.Reset();
        Canvas.DictionaryIcon.Hide();
    }

    /// <summary>Tells what the words mean that were found.</summary>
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

    /// <summary>Offers the pack that players can buy once.</summary>
    public void OnSaleButtonClick() => ExperimentHelper.OpenStarterPack();

    /// <summary>Asks players who have come some way whether the game may remind them of itself.</summary>
    public void AskForNotificationPermission()
    {
        if (QVGameManager.Instance.CanAskForNotificationPermissioin())
            DialogController.Instance.ShowDialog(DialogType.NotificationPermission, DialogShow.REPLACE_CURRENT);
    }

    /// <summary>For who has changed the player's coins. The counters follow these by themselves.</summary>
    public void SyncCurrency()
    {
    }

    public string BuildLevelName() => $"{GameState.CurrentWorld}-{GameState.CurrentSubWorld}-{Level}";
}
