namespace Kestrane.Painters.Canvas;

/// <summary>Says what is wrong with an order or a table; the build names the recipe's line with it.</summary>
public sealed class OrderException(string message) : Exception(message);
