namespace Kestrane.Game.Foundation;

/// <summary>
/// A manager that stands ready in a scene. Asking for one that is not there is an error: callers that may come too early
/// ask <see cref="Available"/> first.
/// </summary>
/// <remarks>A second copy on another object disables itself.</remarks>
public abstract class StrictSingleton<T> : Component
    where T : StrictSingleton<T>
{
    static readonly PerGame<Holder> holder = new(() => new());

    bool isSetUp;

    public static T Instance
    {
        get
        {
            if (holder.Value.Instance.OrNone() is { } known)
                return known;
            holder.Value.Instance = Find.First<T>(inactiveToo: true);
            return holder.Value.Instance
                ?? throw new FieldAccessException("Tried to access StrictSingleton Instance before it was initialized!");
        }
    }

    public static bool Available => holder.Value.Instance.IsAlive();

    /// <inheritdoc cref="Available"/>
    public static bool IsAvailable => Available;

    /// <summary>Whether the object outlives its scene.</summary>
    public bool AutoFlagDDOL { get; set; } = true;

    protected override void OnCreated() => SetUp();

    protected override void OnEnabled() => SetUp();

    protected override void OnStart() => SetUp();

    void SetUp()
    {
        if (isSetUp)
            return;
        isSetUp = true;
        if (!Available)
            holder.Value.Instance = (T)this;
        else if (holder.Value.Instance!.Node != Node)
            Enabled = false;
        if (Enabled && AutoFlagDDOL && Node.IsTop)
            Node.Persist();
    }

    sealed class Holder
    {
        public T? Instance { get; set; }
    }
}
