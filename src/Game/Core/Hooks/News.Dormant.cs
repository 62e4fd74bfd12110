namespace Kestrane.Game.Core.Hooks;

/// <content>What the game does not call.</content>
public static partial class News
{
    /// <summary>Takes all news of a kind without showing it.</summary>
    public static List<T> Take<T>(string kind)
    {
        var taken = Of(kind);
        Forget(taken);
        return taken.ConvertAll(item => Json.Read<T>(item.What)!);
    }
}
