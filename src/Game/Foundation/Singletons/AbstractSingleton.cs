namespace Kestrane.Game.Foundation.Singletons;

/// <summary>A plain singleton, one per running game, created on first use on any thread.</summary>
public abstract class AbstractSingleton<T>
    where T : AbstractSingleton<T>, new()
{
    static readonly PerGame<T> instance = new(() =>
    {
        var created = new T();
        created.Init();
        return created;
    });

    public static T Instance => instance.Value;

    /// <summary>Runs once, right after creation.</summary>
    protected virtual void Init()
    {
    }
}
