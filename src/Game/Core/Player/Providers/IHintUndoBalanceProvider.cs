using Kestrane.Game.Core.Player.Powerups;

namespace Kestrane.Game.Core.Player.Providers;

/// <summary>The story's hints and undos, and the icons that its screens show for rewards.</summary>
public interface IHintUndoBalanceProvider
{
    int HintBalance { get; }

    int UndoBalance { get; }

    Picture? StarIcon { get; }

    Picture? KeyIcon { get; }

    Picture? CoinIcon { get; }

    Picture? HeartIcon { get; }

    /// <summary>Reports which balance has changed, and to what.</summary>
    Listeners<PowerupType, int> OnBalanceChanged { get; }

    Picture? GetBoosterIcon(PowerupType type);

    bool UseHint();

    bool UseUndo();

    void AddHints(int amount);

    void AddUndos(int amount);
}
