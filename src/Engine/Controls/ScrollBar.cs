using Kestrane.Engine.Interaction;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;

namespace Kestrane.Engine.Controls;

/// <summary>Shows the visible part of a <see cref="ScrollView"/>, and scrolls it when its handle is dragged.</summary>
public sealed class ScrollBar : Component, IDragHandler
{
    /// <summary>The scroll view that it controls.</summary>
    public required ScrollView View { get; init; }

    /// <summary>The handle, which is placed by its anchors.</summary>
    public required Node Handle { get; init; }

    /// <summary>Whether it controls vertical scrolling.</summary>
    public bool IsVertical { get; init; } = true;

    bool IDragHandler.FollowsAtOnce => true;

    int Axis => IsVertical ? 1 : 0;

    float Part => Math.Clamp(View.Node.Size[Axis] / Math.Max(1, View.Content.Size[Axis]), 0.05f, 1);

    /// <inheritdoc/>
    public void OnDrag(Touch touch)
    {
        var room = Node.Size[Axis] * (1 - Part);
        var scrolled = View.Scrolled;
        if (room > 0)
            scrolled[Axis] += (Node.FromScreen(touch.Point) - Node.FromScreen(touch.Point - touch.Delta))[Axis] / room;
        View.Scrolled = scrolled;
    }

    /// <inheritdoc/>
    protected internal override void OnLateUpdate()
    {
        var start = View.Scrolled[Axis] * (1 - Part);
        var (min, max) = (Handle.AnchorMin, Handle.AnchorMax);
        (min[Axis], max[Axis]) = (Math.Clamp(start, 0, 1 - Part), Math.Clamp(start, 0, 1 - Part) + Part);
        (Handle.AnchorMin, Handle.AnchorMax) = (min, max);
    }
}
