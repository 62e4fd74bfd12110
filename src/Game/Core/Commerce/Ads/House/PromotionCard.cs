namespace Kestrane.Game.Core.Commerce.Ads.House;

/// <summary>What a click on an ad leads to: the promoted game's page.</summary>
sealed class PromotionCard(GameLink game) : QVWindow
{
    protected override bool AllowOnlyOneInstance => true;

    protected override void OnCreated()
    {
        Node.Get<Canvas>()!.SortingOrder = Layers.Ads + 1;
        this.PosterCard("Coming soon!", game).Button(Skin.Green, "OK", Bottom(), CloseWindow);
    }

    // It lies above the ad, which takes the key before all other windows.
    protected override void OnStart() =>
        BackKey.Add(this, () =>
        {
            GoBack();
            return true;
        }, BackLayer.System);
}
