using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Layouts;

/// <summary>Keeps a direct child of a canvas within the screen's safe area.</summary>
public class SafeFrame : Component
{
    /// <summary>Whether what covers the lower edge never shows together with this frame.</summary>
    public bool IgnoresFooter { get; init; }

    /// <summary>How much of the height, from 0 to 1, stays free at the lower edge even while nothing covers it.</summary>
    protected virtual float LeastFooter => 0;

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        Fit();
        Screen.OnResized.Add(Fit, this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Screen.OnResized.Remove(Fit);

    /// <summary>Fits the object into the safe area as that is now.</summary>
    protected void Fit() => ApplySafeArea(Screen.SafeAreaAbove(IgnoresFooter ? 0 : Math.Max(LeastFooter, Screen.Footer)));

    void ApplySafeArea(SKRectI safe)
    {
        var (width, height) = ((float)Screen.Width, (float)Screen.Height);
        Node.AnchorMin = new(safe.Left / width, 1 - safe.Bottom / height);
        Node.AnchorMax = new(safe.Right / width, 1 - safe.Top / height);
        Node.Position = Node.SizeDelta = default;
    }
}
