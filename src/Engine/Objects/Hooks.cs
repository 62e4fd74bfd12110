/*
 * Reflects over a component type for its overridden hook methods and run order, and caches the
 * result per type for filtering and sorting.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Kestrane.Engine.Objects;

/// <summary>Which hooks a component type has, so that the others cost nothing in a frame.</summary>
sealed record Hooks(Hook Present, int Order)
{
    static readonly ConcurrentDictionary<Type, Hooks> known = new();

    public static Hooks Of(Type type) => known.GetOrAdd(type, Read);

    static Hooks Read(Type type)
    {
        var present = Hook.None;
        foreach (var hook in Enum.GetValues<Hook>())
        {
            var method = hook == Hook.None
                ? null
                : type.GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
            // A method still declared by Component is not overridden and does not count.
            // Overriding only OnStart and OnUpdate gives 1 | 2 = 3.
            if (method is not null && method.DeclaringType != typeof(Component))
                present |= hook;
        }
        return new Hooks(present, type.GetCustomAttribute<RunOrderAttribute>()?.Order ?? 0);
    }
}
