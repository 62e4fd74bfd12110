namespace Kestrane.Game.Core.Online.Pages;

/// <summary>One thing that a page shows, below the one before.</summary>
/// <param name="Kind">How it looks.</param>
/// <param name="Text">What it says, with the tags of a label.</param>
/// <param name="Message">What a button sends.</param>
/// <param name="IsSpaced">Whether it keeps more distance from what stands above.</param>
public sealed record PageBlock(BlockKind Kind, string Text = "", string Message = "", bool IsSpaced = false);
