using Kestrane.Engine.Objects;

namespace Kestrane.Engine.UI;

/// <summary>Fades an object together with all below it, and can keep touches from them.</summary>
public sealed class FadeGroup : Component
{
    /// <summary>How visible the group is, from 0 to 1.</summary>
    public float Alpha
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Node?.Game.Invalidate();
        }
    } = 1;

    /// <summary>Whether buttons in the group can be pressed.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Whether the group's elements catch touches; if not, these reach what lies below.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>Leaves the groups above this one out of account.</summary>
    public bool IgnoresAbove { get; set; }
}
