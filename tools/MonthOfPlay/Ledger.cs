using System.Globalization;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Features.Shop;
using Kestrane.Services;

namespace Kestrane.MonthOfPlay;

/// <summary>Keeps the player's account from nothing but the events that reach analytics.</summary>
sealed class Ledger
{
    readonly List<string> unverified = [];
    Purse start;
    Purse granted;
    Purse spent;

    /// <summary>To be called at each start of the game.</summary>
    public void Listen() => ServiceRecords.OnAdded.Add(() => Book(ServiceRecords.Recent.Last()));

    public void Open() => start = Purse.OfPlayer();

    public void Check()
    {
        var (expected, owned) = (start + granted + -spent, Purse.OfPlayer());
        if (expected != owned)
        {
            throw new InvalidOperationException(
                $"The player has {owned}, but the reports add up to {expected}. The latest: {string.Join("; ", unverified)}");
        }
        unverified.Clear();
    }

    public override string ToString() =>
        $"start:   {start}\ngranted: {granted}\nspent:   {spent}\nend:     {Purse.OfPlayer()}";

    // The types of report differ in where they keep their amounts.
    static Purse ChangeOf(ServiceRecord report)
    {
        var coins = (int?)report.Field("grantBalance") ?? 0;
        return report.Field("type") switch
        {
            "battle_pass" or "battle_pass_bonus_bank" or "battle_pass_unclaimed" or "puzzle_completed" or "hidden_door_completed"
                or "card_collection_complete" or "card_collection_grand_prize" or "subscription_perks" =>
                With(coins, Numbers(report, "end_state")),

            // A chest of the pass is part of its tier's report.
            "open_chest" when $"{report.Field("type_2")}".Contains("battlepass") => default,
            "open_chest" => With(coins, Numbers(report, "end_state")),

            // A booster that was paid with coins tells the stock, not its change.
            "letter_reveal" or "user_selected_letter_reveal" or "random_letters_reveal" =>
                With(coins, [.. Numbers(report, "end_state").Select(change => Math.Min(0, change))]),
            "buy_iap_consumable" when ShopManager2026.GetProductById($"{report.Field("type_2")}") is { } product =>
                new(coins, product.SpatulaCount, product.HandCount, product.WandCount),

            // The story's reports have the lives in the place of the coins, and the cup's have packs.
            "area_complete" => With(Numbers(report, "end_state")[0], Numbers(report, "type_2")),
            "area_upgrade" or "use_heart" or "buy_heart" or "buy_coins" => new(Numbers(report, "end_state")[0]),
            "cup_mode" => default,
            _ => new(coins),
        };
    }

    static Purse With(int coins, int[] boosters) => new(coins, boosters[0], boosters[1], boosters[2]);

    static int[] Numbers(ServiceRecord report, string field) =>
        [.. $"{report.Field(field)}".Split('_').Select(number => int.Parse(number, CultureInfo.InvariantCulture))];

    void Book(ServiceRecord record)
    {
        if (record.Service != EventJournal.Service || record.Field("counter") is not ("currency_grant" or "currency_sink"))
            return;
        var change = ChangeOf(record);
        if (change.Coins < 0 || change.Hints + change.Hands + change.Wands < 0)
            spent += -change;
        else
            granted += change;
        unverified.Add($"{record.Field("type")}: {change}");
    }
}
