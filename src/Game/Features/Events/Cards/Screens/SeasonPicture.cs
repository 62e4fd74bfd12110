using Kestrane.Game.Features.Events.Cards.Host;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>
/// Shows a picture of the season's bundle once it is decoded. A sheet takes some megabytes, so it is released as soon as the last
/// of its pictures is gone.
/// </summary>
sealed class SeasonPicture(Image image, string spriteName) : Component
{
    static readonly PerGame<Dictionary<string, int>> usersOfSheets = new(() => []);

    readonly string sheet = SpriteRequest.Parse(spriteName)?.Sheet ?? "";

    /// <summary>The sheets that are held right now.</summary>
    public static IEnumerable<string> HeldSheets =>
        usersOfSheets.Value.Where(users => users.Value > 0).Select(users => users.Key);

    int Users { get => usersOfSheets.Value.GetValueOrDefault(sheet); set => usersOfSheets.Value[sheet] = value; }

    public static Image Show(Node parent, string spriteName, Place place, (float Width, float Height) size)
    {
        var image = parent.Part("Picture", place, size).Add(new Image { CatchesTouches = false, Enabled = false });
        image.Node.Add(new SeasonPicture(image, spriteName));
        return image;
    }

    protected override void OnCreated()
    {
        Users++;
        var asked = Time.Frame;
        StampCollectionManager.LoadSprite(spriteName, picture => Take(picture, isLate: Time.Frame > asked));
    }

    protected override void OnDestroyed()
    {
        if (--Users == 0)
            image.Picture?.Release();
    }

    void Take(Picture? picture, bool isLate)
    {
        if (IsDestroyed)
        {
            if (Users == 0)
                picture?.Release();
            return;
        }
        if (picture is null)
            Log.Warning($"[StampCardItem] Failed to load sprite: {spriteName}");
        image.SetPicture(picture);
        if (isLate)
            image.FadeTo(0, 0.12).From();
    }
}
