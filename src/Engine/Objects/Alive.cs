using System.Diagnostics.CodeAnalysis;

namespace Kestrane.Engine.Objects;

/// <summary>Checks for destroyed components.</summary>
public static class Alive
{
    /// <summary>False for null and for a destroyed component.</summary>
    public static bool IsAlive([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };

    /// <inheritdoc cref="IsAlive(Component?)"/>
    public static bool IsAlive([NotNullWhen(true)] this Node? node) => node is { IsDestroyed: false };

    /// <summary>For references typed as an interface: false for null and for a destroyed component.</summary>
    public static bool IsAlive<T>([NotNullWhen(true)] T? service)
        where T : class =>
        service switch
        {
            null => false,
            Component component => !component.IsDestroyed,
            Node node => !node.IsDestroyed,
            _ => true,
        };

    /// <summary>The component, or null if it was destroyed: <c>popup.OrNull()?.Close()</c>.</summary>
    public static T? OrNull<T>(this T? component)
        where T : Component =>
        component is { IsDestroyed: false } ? component : null;
}
