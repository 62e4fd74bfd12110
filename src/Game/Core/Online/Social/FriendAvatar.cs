namespace Kestrane.Game.Core.Online.Social;

/// <summary>A friend's avatar on the level map.</summary>
/// <param name="photo">What shows it.</param>
/// <param name="index">The friend's place among those on the map.</param>
public sealed class FriendAvatar(Image photo, int index) : Photo(photo)
{
    protected override void OnStart()
    {
        const int size = CommonConst.FACE_AVATAR_SIZE;
        SetSize(size, size);
        SetRealSize(size, size);
        OnPhotoLoaded.Add(picture => CGameState.FriendAvatars[index] = picture);
        if (CGameState.FriendAvatars[index] is { } known)
            SetPhoto(known);
        else
            Load();
    }
}
