namespace Kestrane.Game.Features.PiggyBank;

/// <summary>Puts coins by for the player. There is no piggy bank yet, so it has nothing to say.</summary>
public static class PiggyBankManager
{
    /// <summary>Opens what was to be said about it when the player had no time. False when there is nothing.</summary>
    public static bool TryShowPendingPopup() => false;
}
