namespace Kestrane.Game.Foundation.Singletons;

/// <summary>A component singleton that is created on first use, on its own node that survives scene changes.</summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>, new()
{
    static readonly PerGame<Holder> holder = new(() => new());

    /// <summary>The instance; null after <see cref="Retire"/>, which callers treat as an unavailable service.</summary>
    public static T Instance
    {
        get
        {
            var held = holder.Value;
            if (held.IsRetired)
            {
                Log.Warning($"[Singleton] Instance '{typeof(T).FullName}' already destroyed. Returning null.");
                return null!;
            }
            if (held.Instance.OrNull() is { } known)
                return known;
            held.Instance = Find.First<T>(inactiveToo: true)
                ?? new Node($"{typeof(T).FullName} (Singleton)").Add<T>();
            held.Instance.Node.Persist();
            return held.Instance;
        }
    }

    public static bool Available => holder.Value.Instance.IsAlive();

    /// <inheritdoc cref="Available"/>
    public static bool IsAvailable => Available;

    /// <summary>Destroys the instance for the rest of the run.</summary>
    public static void Retire()
    {
        holder.Value.IsRetired = true;
        holder.Value.Instance.OrNull()?.Destroy();
    }

    protected override void OnCreated()
    {
        if (!Available)
            holder.Value.Instance = Find.First<T>() ?? (T)this;
        if (holder.Value.Instance != this)
            Enabled = false;
    }

    sealed class Holder
    {
        public T? Instance { get; set; }

        public bool IsRetired { get; set; }
    }
}
