using Kestrane.Engine.Drawing;

namespace Kestrane.Engine.UI;

/// <summary>An invisible element that catches touches.</summary>
public sealed class Touchable : Graphic
{
    /// <inheritdoc/>
    public override void Draw(DrawContext context)
    {
    }
}
