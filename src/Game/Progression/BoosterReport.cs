/*
 * Turns the use, the failed payment or the introduction of a booster into one analytics event.
 * BoosterManager calls Use only after the stock or the coins have changed, so the counts and the
 * balance read here are those after payment. The old interface sends a short event for a use,
 * without level or balance, but the full one for a failure.
 */
using Kestrane.Game.Economy;
using Kestrane.Game.WordGame;
using Kestrane.Services;

namespace Kestrane.Game.Progression;

/// <summary>Reports what players use to get on, and when they cannot afford it.</summary>
static class BoosterReport
{
    /// <summary>
    /// Its order decides which place each booster has in end_state.
    /// </summary>
    static readonly BoosterType[] all = Enum.GetValues<BoosterType>();

    public static void Use(BoosterType type, int cost)
    {
        if (!ExperimentHelper.IsUpdate2026Enabled())
        {
            AnalyticsService.Send("Registration Complete", ("counter", "pinch"), ("type", "hint_bought"));
            return;
        }

        // Either what the stock has changed by or, where coins were paid, what it is.
        var stock = all.Select(each => cost > 0 ? BoosterPrefs.GetBoosterInventory(each) : each == type ? -1 : 0);
        // A use from the stock costs 0 and gives -1 for the used booster and 0 for the rest, such
        // as -1_0_0 with three; a paid one gives the counts left, such as 0_3_3.
        Send("Search", "currency_sink", NameOf(type), ("grantBalance", -cost), ("end_state", string.Join('_', stock)));
    }

    public static void Fail(BoosterType type) =>
        Send("Registration Complete", "pinch", ExperimentHelper.IsUpdate2026Enabled() ? NameOf(type) : "hint_not_enough_coins");

    public static void Introduce(BoosterType type) =>
        AnalyticsService.Send("View", ("counter", "booster_ftue"), ("type", NameOf(type)));

    static string NameOf(BoosterType type) =>
        type switch
        {
            BoosterType.Spatula => "letter_reveal",
            BoosterType.Hand => "user_selected_letter_reveal",
            _ => "random_letters_reveal",
        };

    static void Send(string name, string counter, string type, params (string, object)[] more) =>
        AnalyticsService.Send(
            name,
            [("counter", counter), ("type", type), ("game_mode", MainController.Instance.GameMode),
             ("currentLevel", GameState.CurrentLevel), ("currentBalance", CurrencyController.GetBalance()), .. more]);
}
