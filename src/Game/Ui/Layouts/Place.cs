namespace Kestrane.Game.Ui.Layouts;

/// <summary>Positions a node in its parent.</summary>
public delegate void Place(Node node);
