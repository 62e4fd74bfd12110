/*
 * Load takes the first source that applies: the player's picture kept in CGameState, a download
 * through the platform when logged in, or the player's last known avatar address. Without any of
 * them it does nothing. Both downloads hand their picture to Keep.
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Online.Social;

namespace Kestrane.Game.Dormant.Core.Online.Social;

/// <summary>Shows a platform user's profile picture. The game uses <c>Portraits</c>.</summary>
public sealed class PhotoFacebook(Image photo) : Photo(photo)
{
    const string Player = "me";

    /// <summary>The user's id; "me" for the player.</summary>
    public string FacebookID { get; init; } = Player;

    bool IsMine => FacebookID == Player;

    public override void Load()
    {
        const int size = CommonConst.FACE_AVATAR_SIZE;
        if (IsMine && CGameState.UserAvatar is { } known)
        {
            SetPhoto(known);
        }
        else if (SocialPlatform.IsLoggedIn)
        {
            var address = CUtils.GetFacePictureURL(FacebookID, width: size, height: size);
            FacebookController.Instance.LoadPictureAPI(address, Keep, size, size, IsMine);
        }
        else if (IsMine && FacebookUtils.MyAvatarUrl is { Length: > 0 } last)
        {
            Fetch(this, last, Keep, size, size);
        }
    }

    void Keep(Picture picture)
    {
        // A download can finish after this component is destroyed; its picture is then neither
        // shown nor kept.
        if (IsDestroyed)
            return;
        Take(picture);
        // The first picture stays, and later loads for the player use it without a download.
        if (IsMine)
            CGameState.UserAvatar ??= picture;
    }
}
