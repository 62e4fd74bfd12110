namespace Kestrane.Engine.Controls;

/// <summary>What a <see cref="ScrollView"/> does at the ends of its content.</summary>
public enum MovementType
{
    /// <summary>Nothing: the content moves on without limit.</summary>
    Unrestricted,

    /// <summary>It gives way a little and springs back.</summary>
    Elastic,

    /// <summary>It stops.</summary>
    Clamped,
}
