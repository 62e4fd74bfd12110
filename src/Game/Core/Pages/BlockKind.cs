namespace Kestrane.Game.Core.Pages;

public enum BlockKind
{
    Title,
    Heading,
    Paragraph,
    ListItem,
    Rule,

    /// <summary>Sends the page's message to the game.</summary>
    Button,
}
