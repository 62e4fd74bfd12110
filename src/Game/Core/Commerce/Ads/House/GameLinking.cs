using Kestrane.Game.Core.Records.Analytics;

namespace Kestrane.Game.Core.Commerce.Ads.House;

/// <summary>The games that house ads promote, and the way from an ad to them.</summary>
public static class GameLinking
{
    static readonly PerGame<GameLink[]> games = new(() => Json.Read<GameLink[]>(Resources.Text("Ads/PromotedGames")) ?? []);
    static readonly PerGame<bool> isPopupOpen = new(() => false);

    /// <summary>In the order of their <see cref="GameLink.ListIndex"/>.</summary>
    public static IReadOnlyList<GameLink> Games => games.Value;

    /// <summary>Whether a store's popup covers the lowest fifth of the screen. Only a phone has one, or the console.</summary>
    [DebugOption("Ads", "Store Popup Open")]
    public static bool IOSPopupOpen { get => isPopupOpen.Value; set => isPopupOpen.Value = value; }

    public static GameLink Any() => Rng.Effects.Pick(Games);

    /// <summary>Opens a game's page and reports the click.</summary>
    public static void ToGame(GameLink game, string adType)
    {
        OpenPage(game);
        Track(game.AppName, installed: false, adType);
    }

    /// <summary>A desktop has no store app, so the page is a card of our own.</summary>
    public static void OpenPage(GameLink game)
    {
        Log.Info($"Opening game {game.AppName}");
        new PromotionCard(game).Open();
    }

    /// <summary>Logs whether a touch, in pixels from the lower left corner, would dismiss the store's popup.</summary>
    public static void HandleTouch(float x, float y)
    {
        if (!IOSPopupOpen)
            return;
        Log.Info($"Handling touch - position is ({x}, {y}). Checking if that's > than {Screen.Height} * 0.2");
        Log.Info(y > Screen.Height * 0.2 ? "Closing popup" : "Click was close to popup, not closing popup");
    }

    public static void Track(string app, bool installed, string adType) =>
        new PlayerStat(useDefaultValues: true) { counter = adType, type_2 = installed ? "open" : "get", game_mode = app }
            .SendEvent("Ad Click");
}
