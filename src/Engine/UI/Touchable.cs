using Kestrane.Engine.Drawing;

namespace Kestrane.Engine.UI;

/// <summary>An element that cannot be seen but touched.</summary>
public sealed class Touchable : Graphic
{
    /// <inheritdoc/>
    public override void Draw(DrawContext context)
    {
    }
}
