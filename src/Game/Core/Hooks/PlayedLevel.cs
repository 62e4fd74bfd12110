using Kestrane.Game.Core.Play.Levels;

namespace Kestrane.Game.Core.Hooks;

/// <summary>
/// The level on the game screen: the player's own, or one that borrows the screen while that waits as they left it. It answers
/// for everything in which such levels differ, so that a new way of playing is one more kind of it.
/// </summary>
public abstract class PlayedLevel
{
    static readonly PerGame<PlayedLevel?> current = new(() => null);

    /// <summary>The one that is played; null while there is no game screen.</summary>
    public static PlayedLevel? Current { get => current.Value; set => current.Value = value; }

    public required GameLevel Level { get; init; }

    /// <summary>False for the player's own while it waits to be put on the board.</summary>
    public bool IsLoaded => Level.word.Length > 0;

    /// <summary>What stands above the board.</summary>
    public abstract string Title { get; }

    /// <summary>
    /// Whether its win pays coins and unlocks the next level. From any other, the player comes back to the level that waits.
    /// </summary>
    public virtual bool IsProgress => false;

    /// <summary>Whether the player has begun it before.</summary>
    public bool IsResumed { get; init; }

    /// <summary>
    /// The index under which the wheel's order and the extra words are stored. Those of borrowed levels are negative, and so
    /// leave the player's own alone.
    /// </summary>
    public virtual int StoredIndex => -Level.levelNumber;

    /// <summary>Stands before the words whose revealed letters are stored, to keep them apart from those of other levels.</summary>
    public abstract string HintPrefix { get; }

    /// <summary>Its number and the answers that were found, in that order: "57|TEA|MEAT".</summary>
    public abstract string FoundWords { get; set; }

    /// <summary>The letters of each row, where they are stored at all.</summary>
    public virtual IReadOnlyList<string> Letters { get => []; set { } }

    /// <summary>
    /// Whether its win is recorded. Its words pay nothing any more, and a board that is restored solved does not complete again.
    /// </summary>
    public virtual bool IsWon => false;

    /// <summary>What the player is asked before leaving it; null when nothing would be lost.</summary>
    public virtual string? LeaveWarning => null;

    /// <summary>The title of the level-complete screen.</summary>
    public virtual string WinTitle => "Level Complete";

    /// <summary>What the level-complete screen says in place of coins; null for coins.</summary>
    public virtual string? WinNote => IsProgress ? null : "Well done!";

    /// <summary>What the player has won, in place of the trophy and the coins; null for these.</summary>
    public virtual string? WinPicture => WinNote is null ? null : "Icons/MedalGold";

    /// <summary>What stands below the trophy.</summary>
    public virtual string WinInscription => Title;

    public virtual WinGoal? WinGoal => null;

    /// <summary>What its win has paid, and how that is shown after the level-complete screen; null for nothing.</summary>
    public (int Coins, Action Show)? Prize { get; protected set; }

    /// <summary>Names it in analytics, if not as a new or resumed level.</summary>
    public virtual void Describe(LevelReport report)
    {
    }

    /// <summary>Its last word was found, a moment before the level-complete screen opens.</summary>
    public virtual void OnSolved()
    {
    }

    /// <summary>The level-complete screen has opened for it.</summary>
    public virtual void OnWon()
    {
    }

    /// <summary>It has left the game screen, won or not.</summary>
    public virtual void OnLeft()
    {
    }
}
