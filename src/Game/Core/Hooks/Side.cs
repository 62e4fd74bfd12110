namespace Kestrane.Game.Core.Hooks;

/// <summary>Where on the home screen an entry stands.</summary>
public enum Side
{
    Left,
    Right,

    /// <summary>As a banner above the others.</summary>
    Top,
}
