namespace Kestrane.Game.Core.Ads.House;

/// <summary>What a click on an ad leads to: the promoted game's page.</summary>
sealed class PromotionCard(GameLink game) : QVWindow
{
    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        Node.Get<Canvas>()!.SortingOrder = Layers.Ads + 1;
        var card = Card(game.AppName, (860, 960));
        CardTitle?.IsVerbatim = true;
        card.Sunburst(Top(20), 580, Skin.Gold.Top).Node.SendToBack();
        card.AppIcon(game, Top(150), 320);
        card.Text(game.Slogan, Top(500), 44, lines: 2);
        card.Text("Coming soon!", Top(630), 52, Palette.Bronze);
        card.Button(Skin.Green, "OK", Bottom(60), CloseWindow, 420, 150);
    }

    // It lies above the ad, which takes the key before all other windows.
    protected override void OnStart() =>
        BackKey.Add(this, () =>
        {
            GoBack();
            return true;
        }, BackLayer.System);
}
