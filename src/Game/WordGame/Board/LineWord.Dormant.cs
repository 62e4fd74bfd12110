namespace Kestrane.Game.WordGame.Board;

/// <content>The game does not call these: boosters choose a cell, not a letter.</content>
public sealed partial class LineWord
{
    public bool HasUnrevealedLetter(string letter) => FindHidden(letter) is not null;

    /// <summary>Reveals the first hidden occurrence of a letter.</summary>
    public void ShowSpecificLetter(string letter) => Reveal(FindHidden(letter));

    Cell? FindHidden(string letter) =>
        cells.Find(cell => !cell.IsShown && cell.Letter.Equals(letter, StringComparison.OrdinalIgnoreCase));
}
