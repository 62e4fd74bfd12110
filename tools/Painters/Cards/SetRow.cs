/*
 * Keeps a card set's id and name with its cover card and its cards.
 */
namespace Kestrane.Painters.Cards;

sealed record SetRow(string Id, string Name, CardRow Cover, CardRow[] Cards);
