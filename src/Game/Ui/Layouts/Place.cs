namespace Kestrane.Game.Ui.Layouts;

/// <summary>Puts a part somewhere in the part that it stands in.</summary>
public delegate void Place(Node node);
