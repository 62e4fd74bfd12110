using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.Features.PiggyBank;

sealed class PiggyBankFeature : Feature
{
    public override IEnumerable<ConfigurationKey> RemoteKeys =>
    [
        new("piggybank_deposit_amount", 240),
        new("piggybank_capacity", 3600),
        new("piggybank_unlock_level", 5),
        new("piggybank_max_purchases", 0),
    ];

    public override void OnGameScreenOpened(Node screen) =>
        PopupQueue.Add(PopupTurn.PiggyBank, static () => PiggyBankManager.TryShowPendingPopup());
}
