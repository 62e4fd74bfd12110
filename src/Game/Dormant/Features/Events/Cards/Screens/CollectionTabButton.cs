/*
 * A button that opens the card list, with a lock while the collection is locked and a badge for
 * unopened packs. OnCreated builds it and subscribes to the collection's signals; Refresh sets
 * lock and badge, on those signals and whenever the button is enabled.
 */
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cards.Host;
using Kestrane.Game.Features.Events.Cards.Screens;

namespace Kestrane.Game.Dormant.Features.Events.Cards.Screens;

/// <summary>The way into the collection as a plain list, for screens with tabs. Only the gallery has one.</summary>
sealed class CollectionTabButton : Component
{
    PushButton button = null!;
    Badge badge = null!;
    Node lockedRoot = null!;

    protected override void OnCreated()
    {
        button = Node.Button(CardLooks.Theme.Skin, "Cards", Middle(), () => new CollectionMainUI().Open());
        badge = button.Node.Badge();
        lockedRoot = button.Node.Picture("Icons/Lock", Left(30), 100).Node;
        StampCollectionManager.OnInitialized.Add(_ => Refresh(), this);
        StampCollectionManager.OnPackInventoryChanged.Add(_ => Refresh(), this);
    }

    protected override void OnEnabled()
    {
        // Tried each time the button is enabled, and before Refresh, so that the first look
        // already uses the collection's state if it is ready.
        StampCollectionBootstrap.TryInitialize();
        Refresh();
    }

    [GalleryPage("Card collection as lists", NeedsGame = true)]
    static void ShowInGallery(Node page) => page.Part("Tab", Top(200)).Add<CollectionTabButton>();

    void Refresh()
    {
        (button.Interactable, lockedRoot.ActiveSelf) = (StampCollectionManager.IsUnlocked, !StampCollectionManager.IsUnlocked);
        // The saved pack count is read only once the collection is initialized; until then the
        // badge gets 0.
        badge.Count = StampCollectionManager.IsInitialized ? StampCollectionUserData.GetUnopenedPackCount() : 0;
    }
}
