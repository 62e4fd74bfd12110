/*
 * Mirrors the id, name and picture fields that FacebookController requests in its query for
 * invitable friends.
 */
namespace Kestrane.Game.Core.Online.Social;

/// <summary>The platform's response listing invitable friends.</summary>
public sealed record FriendList
{
    public Friend[] data = [];

    public sealed record Friend
    {
        public string id = "";
        public string name = "";
        public PictureAnswer picture = new();
    }
}
