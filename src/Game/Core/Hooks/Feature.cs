using Kestrane.Game.Core.Events.LiveEvents;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Core.Hooks;

/// <summary>
/// How a feature joins the game: one subclass in its folder, and one line in the list of features. The game manager, the home
/// screen and the level-complete screen call these hooks, in the order of that list, and know no feature by name.
/// </summary>
public abstract class Feature
{
    static readonly PerGame<IReadOnlyList<Feature>> all = new(() => []);

    /// <summary>Those of the running game.</summary>
    public static IReadOnlyList<Feature> All => all.Value;

    /// <summary>The keys of the remote config that only this feature reads, with their defaults.</summary>
    public virtual IEnumerable<ConfigurationKey> RemoteKeys => [];

    /// <summary>Its button on the home screen.</summary>
    public virtual HomeEntry? HomeEntry => null;

    /// <summary>Its button in the story's room.</summary>
    public virtual RoomEntry? RoomEntry => null;

    /// <summary>How the event system starts it and asks about it, if it is a live event.</summary>
    public virtual LiveEvent? LiveEvent => null;

    /// <summary>The screens of this feature that lower layers open through <see cref="ExperimentHelper"/>.</summary>
    public virtual IEnumerable<Opener> Openers => [];

    /// <summary>Its way of playing, if it is another than level by level.</summary>
    public virtual IGameMode? GameMode => null;

    /// <summary>Gives the running game its features, before the first scene.</summary>
    public static void Install(IReadOnlyList<Feature> features)
    {
        all.Value = features;
        TellAll(feature => feature.OnInstalled());
    }

    /// <summary>Calls a hook of every feature. One that fails is logged and stops no other.</summary>
    public static void TellAll(Action<Feature> hook)
    {
        foreach (var feature in All)
            Log.Guard($"[{feature.GetType().Name}]", () => hook(feature));
    }

    /// <summary>
    /// Before the first scene: the time to register scenes, reward types and products. No saves are loaded yet.
    /// </summary>
    public virtual void OnInstalled()
    {
    }

    /// <summary>
    /// The remote config has been read. Neither experiments nor saves are there yet, and offline it never comes.
    /// </summary>
    public virtual void OnRemoteValuesApplied()
    {
    }

    /// <summary>Once for each player: brings into the saves what older versions kept elsewhere.</summary>
    public virtual void MigrateOldSaveData()
    {
    }

    /// <summary>Saves, experiments and levels are there, and the first screen is about to be loaded.</summary>
    public virtual void OnSavesLoaded()
    {
    }

    /// <summary>The scene with the game screen and the home screen has opened, as it does again after every level.</summary>
    /// <param name="screen">Takes components that live as long as the scene.</param>
    public virtual void OnGameScreenOpened(Node screen)
    {
    }

    /// <summary>
    /// The home screen or the story's room has come, which both show the entries. Popups that are due go into the
    /// <see cref="PopupQueue"/>.
    /// </summary>
    public virtual void OnEntriesShown()
    {
    }

    /// <summary>
    /// Right after that, and then at least once a second while either of them shows: the time to follow a schedule, since the
    /// player may stay for days.
    /// </summary>
    public virtual void OnEntriesTick()
    {
    }

    /// <summary>
    /// The player leaves the game screen, having won or not. A feature that sent them there may lead them back.
    /// </summary>
    /// <returns>Whether it does, in place of the next level or the home screen.</returns>
    public virtual bool TakePlayerBack() => false;

    /// <summary>A level begins or goes on. Popups that belong before it go into the <see cref="PopupQueue"/>.</summary>
    public virtual void OnLevelStarted(LevelStart start)
    {
    }

    /// <summary>A regular level is won, and the next one is unlocked already.</summary>
    public virtual void OnLevelWon(LevelWin win)
    {
    }

    /// <summary>Writes its numbers into the statistics of the player's profile.</summary>
    public virtual void AddStats(PlayerStatsSummary stats)
    {
    }
}
