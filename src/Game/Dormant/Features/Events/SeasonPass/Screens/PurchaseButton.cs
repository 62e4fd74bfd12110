namespace Kestrane.Game.Dormant.Features.Events.SeasonPass.Screens;

/// <summary>The shell of a store button, for a game to fill in: it has no price and buys nothing.</summary>
class PurchaseButton(string productId) : Component
{
    protected PushButton UiButton { get; private set; } = null!;

    public void ShopItemClickEvent() => Log.Info($"[PurchaseButton] Shop item clicked: {productId}");

    public void SetInteractable(bool interactable) => UiButton.Interactable = interactable;

    protected override void OnCreated() =>
        UiButton = Node.Button(Skin.Gold, "N/A", Middle(), ShopItemClickEvent, Node.Width, Node.Height);
}
