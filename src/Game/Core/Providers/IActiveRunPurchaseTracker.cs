namespace Kestrane.Game.Core.Providers;

/// <summary>Hears of what is bought while a level is under way.</summary>
public interface IActiveRunPurchaseTracker
{
    void RecordActiveRunPurchase(string productId);
}
