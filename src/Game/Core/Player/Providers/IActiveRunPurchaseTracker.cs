namespace Kestrane.Game.Core.Player.Providers;

/// <summary>Is notified of purchases while a level is under way.</summary>
public interface IActiveRunPurchaseTracker
{
    void RecordActiveRunPurchase(string productId);
}
