namespace Kestrane.Game.Kit;

/// <summary>Puts a part somewhere in the part that it stands in.</summary>
public delegate void Place(Node node);
