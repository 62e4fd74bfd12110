namespace Kestrane.Game.Dormant.Ui.Motion;

/// <summary>How an element comes in.</summary>
public enum AnimType
{
    /// <summary>It rises from below.</summary>
    Up,

    /// <summary>It sinks from above.</summary>
    Down,

    /// <summary>It grows.</summary>
    Scale,

    /// <summary>It slides in from the left.</summary>
    Side_L,

    /// <summary>It slides in from the right.</summary>
    Side_R,

    /// <summary>It only fades in.</summary>
    Fade,

    /// <summary>It grows as <see cref="UITween.ScaleAnimCurve"/> says.</summary>
    CustomScale,
}
