using Kestrane.Game.Core.Play.Levels;

namespace Kestrane.Game.Core.Hooks;

/// <summary>A puzzle that borrows the game screen. The player's own level waits as they left it.</summary>
public abstract class ModePuzzle
{
    public required GameLevel Level { get; init; }

    /// <summary>What stands where the level's number would.</summary>
    public required string Title { get; init; }

    /// <summary>Keeps its hints apart from those of other puzzles.</summary>
    public required string Key { get; init; }

    /// <summary>Whether the player has begun it before.</summary>
    public bool IsResumed { get; init; }

    /// <summary>Its number and the answers that were found, as the board stores them.</summary>
    public abstract string FoundWords { get; set; }

    /// <summary>What the player is asked before leaving it; null when nothing would be lost.</summary>
    public virtual string? LeaveWarning => null;

    /// <summary>The title of the level-complete screen.</summary>
    public virtual string WinTitle => "Challenge Complete";

    /// <summary>What the level-complete screen says in place of coins.</summary>
    public abstract string WinNote { get; }

    /// <summary>What the player has won; it stands where a level has its trophy, and beside <see cref="WinNote"/>.</summary>
    public virtual string WinPicture => "Icons/MedalGold";

    /// <summary>What stands below that medal.</summary>
    public virtual string WinInscription => Title;

    public virtual WinGoal? WinGoal => null;

    /// <summary>
    /// Whether its win is recorded. Its words pay nothing any more, and a board that is restored solved does not complete again.
    /// </summary>
    public virtual bool IsWon => false;

    /// <summary>What its win has paid, and how that is shown after the level-complete screen; null for nothing.</summary>
    public (int Coins, Action Show)? Prize { get; protected set; }

    /// <summary>Its last word was found, a moment before the level-complete screen opens.</summary>
    public virtual void OnSolved()
    {
    }

    /// <summary>The level-complete screen has opened for it.</summary>
    public abstract void OnWon();

    /// <summary>It has left the game screen, won or not.</summary>
    public virtual void OnLeft()
    {
    }
}
