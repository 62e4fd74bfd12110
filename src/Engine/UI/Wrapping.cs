/*
 * Goes through a node's components once and gathers the running canvas, fade group and mask into
 * one value, with null for a kind that is absent or not running.
 */
using Kestrane.Engine.Objects;

namespace Kestrane.Engine.UI;

/// <summary>The components of a node that affect how its subtree is drawn and touched.</summary>
readonly record struct Wrapping(Canvas? Canvas, FadeGroup? Group, Mask? Mask)
{
    public static Wrapping Of(Node node)
    {
        Canvas? canvas = null;
        FadeGroup? group = null;
        Mask? mask = null;
        for (var i = 0; i < node.Components.Count; i++)
        {
            var component = node.Components[i];
            if (!component.IsRunning)
                continue;
            // When two running components match the same case, the later one in the list replaces
            // the earlier.
            switch (component)
            {
                case Canvas found:
                    canvas = found;
                    break;
                case FadeGroup found:
                    group = found;
                    break;
                case Mask found:
                    mask = found;
                    break;
            }
        }
        return new(canvas, group, mask);
    }
}
