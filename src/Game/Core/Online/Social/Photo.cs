using Kestrane.Game.Core.Classic;

namespace Kestrane.Game.Core.Online.Social;

/// <summary>Downloads a picture from an address and shows it.</summary>
public class Photo(Image photo) : Component
{
    const string Content = "content:";

    float width;
    float height;
    int realWidth;
    int realHeight;

    public string Url { get; set; } = "";

    /// <summary>Null until loaded.</summary>
    public Picture? Sprite { get; private set; }

    public Listeners<Picture> OnPhotoLoaded { get; } = new();

    /// <summary>Loads a picture; addresses that begin with "content:" are read from the game's content.</summary>
    public static void Fetch(Component owner, string url, Action<Picture> callback, int width, int height, bool useCached = true)
    {
        if (url.StartsWith(Content))
            callback(Resources.Picture(url[Content.Length..])!);
        else
            owner.Run(CUtils.LoadPicture(url, callback, width, height, useCached));
    }

    /// <summary>How large it is shown, in units.</summary>
    public void SetSize(float width, float height) => (this.width, this.height) = (width, height);

    /// <summary>How large the picture is, in pixels.</summary>
    public void SetRealSize(int width, int height) => (realWidth, realHeight) = (width, height);

    public virtual void Load()
    {
        if (Sprite is not null)
            SetPhoto(Sprite);
        else if (Url.Length > 0)
            Fetch(this, Url, Take, realWidth, realHeight);
    }

    public void SetPhoto(Picture? picture)
    {
        Sprite = picture;
        if (picture is null)
            return;
        photo.Picture = picture;
        photo.Color = Palette.White;
        photo.Node.Size = new(width, height);
    }

    protected void Take(Picture picture)
    {
        SetPhoto(picture);
        OnPhotoLoaded.Raise(picture);
    }
}
