namespace Kestrane.Engine.Objects;

/// <summary>Moves a component type before (negative) or after the others in every per-frame pass.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RunOrderAttribute(int order) : Attribute
{
    /// <summary>The order; types without this attribute have 0.</summary>
    public int Order => order;
}
