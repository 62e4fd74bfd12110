namespace Kestrane.Game.Features.Events.Cards;

/// <summary>A team mate's wish for a card.</summary>
public sealed record CardTradeRequest(string requestId, string requestingPlayerId, string requestedCardId, long requestTimeTicks)
{
    public bool isFulfilled;
    public string? fulfilledByPlayerId;
    public long fulfilledTimeTicks;
    public long expiresAtTicks;
}
