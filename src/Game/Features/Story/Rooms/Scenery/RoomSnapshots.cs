using System.Collections;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Rooms.Scenery;

/// <summary>Builds small views of a room.</summary>
static class RoomSnapshots
{
    // Of a room's picture: the share of its width that the room takes, and how far down its furniture stands.
    const float RoomWidth = 0.42f, Focus = 0.53f;

    // How much of the room a close-up shows, in its units.
    const float CloseUpSide = 560;
    const float Corner = 40;

    /// <summary>The middle of a room's picture in a golden frame; the night alone where there is no picture.</summary>
    public static Node RoomSnapshot(this Node parent, Picture? picture, Place place, (float Width, float Height) size,
        float rim = 8)
    {
        var crop = picture is null ? null : Crop(picture, (size.Width - 2 * rim) / (size.Height - 2 * rim));
        return Frame(parent, crop, place, size, rim);
    }

    /// <summary>A square of a room's picture around a spot.</summary>
    public static Node CloseUp(this Node parent, Picture picture, RoomSpot spot, Place place, float size)
    {
        var scale = picture.Area.Height / RoomPicture.Height;
        var (x, y) = (picture.Area.Width / 2f + spot.x * scale, picture.Area.Height / 2f - spot.y * scale);
        var square = SKRect.Inflate(SKRect.Create(x, y, 0, 0), CloseUpSide * scale / 2, CloseUpSide * scale / 2);
        return Frame(parent, new(picture, SKRectI.Round(square)), place, (size, size), rim: 6);
    }

    static Node Frame(Node parent, Picture? picture, Place place, (float, float) size, float rim)
    {
        var panel = new FramedPanel(0xFF4A3490, Palette.Night) { Corner = Corner, RimWidth = rim };
        var frame = parent.Framed(panel, place, size).Node;
        if (picture is not null)
            frame.Part("Snapshot", Fill(rim)).Add(new LateSnapshot(picture, Corner - rim));
        return frame;
    }

    static Picture Crop(Picture picture, float aspect)
    {
        var (whole, width) = (picture.Area, picture.Area.Width * RoomWidth);
        var height = Math.Min(width / aspect, whole.Height * 0.9f);
        var part = SKRect.Create((whole.Width - height * aspect) / 2, whole.Height * Focus - height / 2, height * aspect, height);
        return new(picture, SKRectI.Round(part));
    }

    // Decodes off the main thread, and lets go of what nobody had decoded before.
    sealed class LateSnapshot(Picture picture, float corner) : Component
    {
        bool ownsPixels;

        protected override void OnCreated() => this.Run(Show());

        protected override void OnDestroyed()
        {
            if (ownsPixels)
                picture.Release();
        }

        IEnumerator Show()
        {
            var decoding = picture.Prepare();
            ownsPixels = !decoding.IsCompleted;
            if (ownsPixels)
                yield return decoding;
            Node.Part("Picture", Fill()).Add(new Image { Painting = new RoomPainting(picture, corner) });
        }
    }
}
