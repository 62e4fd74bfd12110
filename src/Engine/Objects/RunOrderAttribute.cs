namespace Kestrane.Engine.Objects;

/// <summary>Moves a component type before (below 0) or behind the others in every per-frame pass.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RunOrderAttribute(int order) : Attribute
{
    /// <summary>The place; 0 is that of all types without this attribute.</summary>
    public int Order => order;
}
