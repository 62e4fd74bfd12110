using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Host;

namespace Kestrane.Game.Dormant.Features.Events.Cards.Host;

/// <summary>
/// A loader without definitions of its own: the collection gets them from <see cref="KestraneStampCallbacks"/>.
/// </summary>
public sealed class GameStampCallbacks
{
    public void LoadPackDefinitions(Action<PackDefinitionsContainer?>? onComplete) => onComplete?.Invoke(null);

    public void LoadChestDefinitions(Action<ChestDefinitionsContainer?>? onComplete) => onComplete?.Invoke(null);
}
