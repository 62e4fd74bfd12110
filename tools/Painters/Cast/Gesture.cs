namespace Kestrane.Painters.Cast;

/// <summary>What a face does for a moment, whatever it feels.</summary>
enum Gesture { None, Blink, Talk }
