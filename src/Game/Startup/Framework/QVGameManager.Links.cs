namespace Kestrane.Game.Startup.Framework;

/// <content>Where the game can be found.</content>
public abstract partial class QVGameManager<T>
{
    /// <summary>The game's page in the store, where players rate it.</summary>
    public virtual string GetGameRatingLink() => Value<string>("gameLink");

    /// <summary>Where players get the newest version.</summary>
    public virtual string GetUpdateGameLink() => GetGameRatingLink();
}
