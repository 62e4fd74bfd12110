using Kestrane.Engine.Drawing;
using SkiaSharp;

namespace Kestrane.Engine.Motion;

/// <summary>An atlas of an effect's shapes, one row each, so that one call draws all its particles.</summary>
/// <param name="Shapes">What is painted.</param>
/// <param name="Size">How large.</param>
/// <param name="Phases">The number of frames that show a shape tipping over.</param>
sealed record ParticleSheet(IReadOnlyList<Painting> Shapes, float Size, int Phases) : Painting
{
    // Separates neighbours and keeps rotated edges smooth. An empty pixel costs as much as a painted one.
    const float Margin = 3;

    public float Cell => Size + 2 * Margin;

    public SKSize Whole => new(Cell * Phases, Cell * Shapes.Count);

    /// <summary>The part of a cell's height that a shape takes in a phase.</summary>
    public float Height(int phase) => (Size * Upright(phase) + 2 * Margin) / Cell;

    public override void Paint(SKCanvas canvas, SKSize size)
    {
        for (var shape = 0; shape < Shapes.Count; shape++)
        {
            for (var phase = 0; phase < Phases; phase++)
            {
                canvas.Save();
                canvas.Translate(Cell * (phase + 0.5f), Cell * (shape + 0.5f));
                canvas.Scale(1, Upright(phase));
                canvas.Translate(-Size / 2, -Size / 2);
                Shapes[shape].Paint(canvas, new(Size, Size));
                canvas.Restore();
            }
        }
    }

    float Upright(int phase) => MathF.Max(0.08f, MathF.Abs(MathF.Cos(phase * MathF.PI / Phases)));
}
