using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Rooms.Scenery;

/// <summary>
/// The room's picture, as high as the view and centred; in a slimmer window its sky and lawn go on above and below.
/// Pictures are decoded off the main thread, and only the one on show and the next are kept.
/// </summary>
sealed class RoomPicture : Component
{
    public const float Width = 3414, Height = 1920;
    const double HoldDuration = 0.15, SlideDuration = 1;

    static readonly SKColor sky = 0xFF2C1F66, lawn = 0xFF211549;

    readonly HashSet<Picture> decoded = [];
    readonly Node frame;
    readonly Image roomBackground, overlay;
    Picture? wanted;

    RoomPicture(Node canvas)
    {
        frame = canvas.Part("Room", Middle(), (Width, Height));
        frame.Part("Sky", Top(1 - Height), (Width, Height)).Add(new Image { Color = sky });
        frame.Part("Lawn", Bottom(1 - Height), (Width, Height)).Add(new Image { Color = lawn });
        roomBackground = frame.Part("Background", Fill()).Add(new Image { Color = sky });
        overlay = frame.Part("Overlay", Fill()).Add(new Image { Enabled = false });
        Stage = frame.Part("Cast", Fill());
        Ambience = Stage.Part("Ambience", Fill()).Add<RoomAmbience>();
        Effects = frame.Part("Effects", Fill());
    }

    /// <summary>Where the cast stands; it moves with the picture.</summary>
    public Node Stage { get; }

    public RoomAmbience Ambience { get; }

    /// <summary>Takes what is drawn above the cast.</summary>
    public Node Effects { get; }

    public Picture? Shown => (roomBackground.Painting as RoomPainting)?.Picture;

    public static RoomPicture Build(Node canvas) => canvas.Add(new RoomPicture(canvas));

    /// <param name="picture">Shown as soon as it is decoded.</param>
    /// <param name="next">What the next task will show, if anything.</param>
    public void Show(Picture picture, Picture? next)
    {
        if (picture != wanted)
            this.Run(Change(picture));
        foreach (var old in decoded.Except([picture, next, Shown]).ToList())
            Release(old!);
        if (next is not null)
            Prepare(next);
    }

    public IEnumerator CrossFade(Picture picture, double seconds)
    {
        yield return Cover(picture);
        yield return Wait.Seconds(HoldDuration);
        yield return overlay.FadeTo(0, seconds).Ease(Ease.InOutSine);
        overlay.Enabled = false;
    }

    /// <summary>The old room leaves to the left with its cast, while the new one comes in from the right.</summary>
    public IEnumerator SlideTo(Picture picture, Action onOutOfSight)
    {
        yield return Cover(picture);
        Sound.Play("Whoosh");
        roomBackground.Node.Position = new(Width, 0);
        yield return frame.Drive(0, Width, SlideDuration, way =>
            (overlay.Node.Position, Stage.Position, roomBackground.Node.Position) =
                (new(-way, 0), new(-way, 0), new(Width - 1 - way, 0)))
            .Ease(Ease.Smooth);
        onOutOfSight();
        overlay.Enabled = false;
        overlay.Node.Position = Stage.Position = roomBackground.Node.Position = Vector2.Zero;
    }

    protected override void OnLateUpdate() => frame.Scale = new(Math.Max(1, Node.Width / Width));

    protected override void OnDestroyed() => decoded.ToList().ForEach(Release);

    Task Prepare(Picture picture)
    {
        decoded.Add(picture);
        return picture.Prepare();
    }

    void Release(Picture picture)
    {
        decoded.Remove(picture);
        picture.Release();
    }

    IEnumerator Change(Picture picture)
    {
        wanted = picture;
        yield return Prepare(picture);
        if (wanted == picture)
            (roomBackground.Painting, roomBackground.Color) = (new RoomPainting(picture), Palette.White);
    }

    // Puts a picture below the one on show.
    IEnumerator Cover(Picture picture)
    {
        (overlay.Painting, overlay.Color, overlay.Enabled) = (roomBackground.Painting, roomBackground.Color, true);
        yield return Change(picture);
    }
}
