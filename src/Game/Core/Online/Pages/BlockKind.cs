namespace Kestrane.Game.Core.Online.Pages;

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
