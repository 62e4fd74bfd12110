using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Records.Analytics;

namespace Kestrane.Game.Core.Player.Boosters;

/// <content>Reports what players use to get on, and when they cannot afford it.</content>
public static partial class BoosterManager
{
    static readonly BoosterType[] all = Enum.GetValues<BoosterType>();

    public static string GetBoosterAnalyticsName(BoosterType type) =>
        Of(type, "letter_reveal", "user_selected_letter_reveal", "random_letters_reveal") ?? "unknown";

    public static string GetCurrentGameMode() => GameModes.CurrentName;

    static void TrackBoosterUsage(BoosterType type, int cost, int level, bool fromInventory)
    {
        // Either what the stock has changed by or, where something else paid, what it is.
        var stock = all.Select(each => !fromInventory ? BoosterPrefs.GetBoosterInventory(each) : each == type ? -1 : 0);
        GameAnalyticsEvents.SendBoosterUsed(
            GetBoosterAnalyticsName(type),
            GetCurrentGameMode(),
            level,
            CurrencyController.GetBalance(),
            -cost,
            string.Join('_', stock));
    }

    static void TrackBoosterPinch(BoosterType type, int balance, int level) =>
        GameAnalyticsEvents.SendBoosterPinch(GetBoosterAnalyticsName(type), GetCurrentGameMode(), level, balance);
}
