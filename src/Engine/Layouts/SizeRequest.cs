using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Layouts;

/// <summary>The sizes that an element requests along one axis.</summary>
readonly record struct SizeRequest(float Min, float Preferred, float Flexible)
{
    /// <summary>The request of an element along x (0) or y (1).</summary>
    public static SizeRequest Of(Node node, int axis)
    {
        var item = node.Get<LayoutItem>();
        var (min, preferred, flexible) = axis == 0
            ? (item?.MinWidth, item?.PreferredWidth, item?.FlexibleWidth)
            : (item?.MinHeight, item?.PreferredHeight, item?.FlexibleHeight);
        return new(min ?? 0, MathF.Max(min ?? 0, preferred ?? Measure(node, axis)), flexible ?? 0);
    }

    public static SizeRequest operator +(SizeRequest a, SizeRequest b) =>
        new(a.Min + b.Min, a.Preferred + b.Preferred, a.Flexible + b.Flexible);

    /// <summary>Its share of the available space, given the sum of all requests.</summary>
    public float Share(SizeRequest sum, float room)
    {
        if (room >= sum.Preferred)
            return sum.Flexible == 0 ? Preferred : Preferred + (room - sum.Preferred) * Flexible / sum.Flexible;
        var part = Math.Clamp((room - sum.Min) / (sum.Preferred - sum.Min), 0, 1);
        return float.Lerp(Min, Preferred, part);
    }

    // An element that cannot measure itself prefers its current size.
    static float Measure(Node node, int axis)
    {
        var largest = -1f;
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is IMeasured measured)
                largest = MathF.Max(largest, axis == 0 ? measured.PreferredWidth : measured.PreferredHeight);
        }
        return largest >= 0 ? largest : node.Size[axis];
    }
}
