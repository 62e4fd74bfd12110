namespace Kestrane.Game.Core.Ads;

/// <summary>Leads players from the game's own ads to what these promote.</summary>
public static class GameLinking
{
    /// <summary>
    /// Hears where the player touches the screen, in pixels from its lower left corner: a touch beside a store page that lies over
    /// the game closes it. On a desktop such pages open in the browser, and there is none to close.
    /// </summary>
    public static void HandleTouch(float x, float y)
    {
    }
}
