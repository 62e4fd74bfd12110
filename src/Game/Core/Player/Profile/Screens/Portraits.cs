namespace Kestrane.Game.Core.Player.Profile.Screens;

/// <summary>Builds avatars in their rings.</summary>
public static class Portraits
{
    static readonly Plate plainRing = new(Palette.White, Palette.Paper) { Corner = 0.5f, Shadow = 8 };
    static readonly Plate goldRing = new(0xFFFFEB96, 0xFFF0941F) { Corner = 0.5f, Shadow = 8 };

    /// <summary>An avatar in a white ring, or in the player's golden one; the ring is the image's parent.</summary>
    public static Image Portrait(this Node parent, Picture? avatar, Place place, float size, bool isPlayer = false)
    {
        var ring = parent.Plate(isPlayer ? goldRing : plainRing, place, (size, size));
        ring.CatchesTouches = false;
        return ring.Node.Icon(avatar, Middle(), size * 0.87f);
    }

    /// <summary>The player's avatar, which follows their choice.</summary>
    public static Image PlayerPortrait(this Node parent, Place place, float size)
    {
        var image = parent.Portrait(AvatarProvider.LoadPlayerAvatar(), place, size, isPlayer: true);
        PlayerProfile.OnAvatarChanged.Add(Follow, image);
        return image;

        void Follow()
        {
            image.SetPicture(AvatarProvider.LoadPlayerAvatar() ?? image.Picture);
            image.Node.PopIn();
        }
    }

    /// <summary>The player's avatar as the button that opens their profile.</summary>
    public static QVButton ProfileHomeButton(this Node parent, Place place, float size = 140)
    {
        var node = parent.Part("Profile", place, (size, size));
        return Buttons.Pressable(node, node.PlayerPortrait(Middle(), size).Node.Parent!, ProfilePopup.ShowPopup);
    }

    /// <summary>The golden tag that marks the player among rivals.</summary>
    public static Node YouTag(this Node parent, Place place)
    {
        var tag = parent.Plate(Plate.Chip(Skin.Gold, rim: 3), place, (92, 42));
        tag.CatchesTouches = false;
        tag.Node.Heading("YOU", Fill(), 30, Palette.Umber).MinSize = 16;
        return tag.Node;
    }
}
