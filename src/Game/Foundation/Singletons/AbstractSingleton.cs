namespace Kestrane.Game.Foundation.Singletons;

/// <summary>A plain object of which a running game has one, made when it is first asked for, on any thread.</summary>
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

    /// <summary>Runs once, right after the object was made.</summary>
    protected virtual void Init()
    {
    }
}
