namespace Kestrane.Game.Foundation.Singletons;

/// <summary>
/// A component singleton that a scene has to create. Asking for a missing one is an error: callers that may be too early check
/// <see cref="Available"/> first.
/// </summary>
/// <remarks>A second copy on another node disables itself.</remarks>
public abstract class StrictSingleton<T> : Component
    where T : StrictSingleton<T>
{
    static readonly PerGame<T?> instance = new(() => null);

    bool isSetUp;

    public static T Instance
    {
        get
        {
            if (instance.Value.OrNull() is { } known)
                return known;
            instance.Value = Find.First<T>(inactiveToo: true);
            return instance.Value
                ?? throw new FieldAccessException("Tried to access StrictSingleton Instance before it was initialized!");
        }
    }

    public static bool Available => instance.Value.IsAlive();

    /// <inheritdoc cref="Available"/>
    public static bool IsAvailable => Available;

    /// <summary>Whether the node survives scene changes.</summary>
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
            instance.Value = (T)this;
        else if (instance.Value!.Node != Node)
            Enabled = false;
        if (Enabled && AutoFlagDDOL && Node.IsTop)
            Node.Persist();
    }
}
