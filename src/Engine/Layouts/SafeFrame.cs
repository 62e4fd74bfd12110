using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Layouts;

/// <summary>Keeps a direct child of a canvas within the screen's safe area.</summary>
public sealed class SafeFrame : Component
{
    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        Fit();
        Screen.OnResized.Add(Fit, this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Screen.OnResized.Remove(Fit);

    void Fit() => ApplySafeArea(Screen.SafeArea);

    void ApplySafeArea(SKRectI safe)
    {
        var (width, height) = ((float)Screen.Width, (float)Screen.Height);
        Node.AnchorMin = new(safe.Left / width, 1 - safe.Bottom / height);
        Node.AnchorMax = new(safe.Right / width, 1 - safe.Top / height);
        Node.Position = Node.SizeDelta = default;
    }
}
