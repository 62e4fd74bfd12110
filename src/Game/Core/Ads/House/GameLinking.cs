using Kestrane.Game.Core.Analytics;

namespace Kestrane.Game.Core.Ads.House;

/// <summary>The games that house ads promote, and the way from an ad to them.</summary>
public static class GameLinking
{
    static readonly PerGame<GameLink[]> games = new(() => Json.Read<GameLink[]>(Resources.Text("Ads/PromotedGames")) ?? []);

    /// <summary>In the order of their <see cref="GameLink.ListIndex"/>.</summary>
    public static IReadOnlyList<GameLink> Games => games.Value;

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
        Log.Info($"[Ads] Opening game {game.AppName}: {game.AndroidStore}");
        new PromotionCard(game).Open();
    }

    public static void Track(string app, bool installed, string adType) =>
        new PlayerStat(useDefaultValues: true) { counter = adType, type_2 = installed ? "open" : "get", game_mode = app }
            .SendEvent("Ad Click");
}
