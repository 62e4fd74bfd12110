namespace Kestrane.Game.Dormant.Core.Commerce.Purchases;

/// <summary>
/// A player's account with two balances, as the publisher's game server knows it. The player's balance is in
/// <c>CurrencyController</c>.
/// </summary>
public sealed record QVGSUser
{
    public string deviceIdentifier = "";
    public string userId = "";
    public long currency1;
    public long currency2;
    public bool authenticated;

    public void InitPlayerCurrency(long value) => currency1 = value;

    public void InitPlayerCurrency2(long value) => currency2 = value;
}
