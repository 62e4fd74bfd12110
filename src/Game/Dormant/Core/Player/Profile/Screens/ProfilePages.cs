/*
 * Builds a gallery page with the photo in a portrait plate at the top and the nickname editor
 * below it, each a component on its own node.
 */
using Kestrane.Game.Dormant.Core.Online.Social;

namespace Kestrane.Game.Dormant.Core.Player.Profile.Screens;

static class ProfilePages
{
    [GalleryPage("Photo and name", NeedsGame = true)]
    static void PhotoAndName(Node page)
    {
        var face = page.Plate(Plates.Portrait, Top(60), (110, 110)).Node;
        var photo = face.Add(new PhotoFacebook(face.Part("Photo", Middle()).Add(new Image { Color = default })));
        photo.SetSize(90, 90);
        photo.Load();
        page.Part("Name", Top(240), (900, 120)).Add<EditUsernameScript>();
    }
}
