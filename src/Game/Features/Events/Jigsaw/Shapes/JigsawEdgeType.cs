namespace Kestrane.Game.Features.Events.Jigsaw.Shapes;

public enum JigsawEdgeType
{
    Flat,

    /// <summary>The knob bulges out of the piece.</summary>
    Tab,

    /// <summary>The knob bulges into it.</summary>
    Blank,
}
