/*
 * Holds one card's name, hero, landscape and star count, compared by value.
 */
namespace Kestrane.Painters.Cards;

sealed record CardRow(string Name, string Hero, Landscape Landscape, int Stars);
