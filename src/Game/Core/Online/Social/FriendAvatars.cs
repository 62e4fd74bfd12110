using System.Numerics;

namespace Kestrane.Game.Core.Online.Social;

/// <summary>Puts the friends on the map of levels, each at the level that they have reached.</summary>
/// <param name="levels">What marks the levels on the map, in their order.</param>
public sealed class FriendAvatars(IReadOnlyList<Node> levels) : Component
{
    /// <summary>The spacing of friends on the same level.</summary>
    public float Gap { get; init; } = 60;

    protected override void OnStart()
    {
        FacebookUtils.ChangeFriendLevels();
        var friends = FacebookUtils.FriendAvatarUrls.Zip(FacebookUtils.FriendLevels).Index().GroupBy(
            friend => friend.Item.Second);
        foreach (var level in friends.Where(level => level.Key <= levels.Count))
        {
            foreach (var (place, (index, (url, _))) in level.Index())
                Show(index, url, levels[level.Key - 1], ((1 - level.Count()) * 0.5f + place) * Gap);
        }
    }

    void Show(int index, string url, Node level, float right)
    {
        const int size = CommonConst.FACE_AVATAR_SIZE;
        var face = Node.Plate(Plates.Portrait, Middle(), (size * 1.2f, size * 1.2f)).Node;
        face.WorldPosition = level.ToWorld(level.Middle) + new Vector2(right, 0) * Node.WorldScale;
        var photo = face.Part("Photo", Middle()).Add(new Image { CatchesTouches = false });
        face.Add(new FriendAvatar(photo, index) { Url = url });
    }
}
