namespace Kestrane.Painters.Rooms;

/// <summary>Whether a group of things has been renovated, and what that does to its colours.</summary>
readonly record struct Finish(bool IsNew)
{
    public static readonly Finish Fresh = new(true), Worn = new(false);

    public string this[string colour] =>
        IsNew ? Mix(Grey(colour), colour, 1.2) : Mix(Mix(colour, Grey(colour), 0.55), "#5E5878", 0.28);

    public string Wood => this["#B86A38"];

    public string Cream => this["#FFEBD0"];

    public string Gold => this["#FFC247"];

    /// <summary>Shapes that only the renovated room has.</summary>
    public string New(string shapes) => IsNew ? shapes : "";

    /// <summary>Shapes that only the shabby room has.</summary>
    public string Old(string shapes) => IsNew ? "" : shapes;
}
