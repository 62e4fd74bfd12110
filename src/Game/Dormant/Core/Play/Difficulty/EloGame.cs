namespace Kestrane.Game.Dormant.Core.Play.Difficulty;

/// <summary>A game with a rating. Two are the same when their decks are.</summary>
public sealed record EloGame<T>(T Deck, float Elo, float AvgWinRate = 0, string GameType = "")
{
    public bool Equals(EloGame<T>? other) => other is not null && EqualityComparer<T>.Default.Equals(Deck, other.Deck);

    public override int GetHashCode() => Deck?.GetHashCode() ?? 0;
}
