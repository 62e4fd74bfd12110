using SkiaSharp;

namespace Kestrane.Game.Features.Rating.Screens;

/// <summary>Five stars of which the player lights some.</summary>
sealed class StarRow : Component
{
    static readonly SKColor unlit = new(0x59A89CD8);

    readonly List<Image> stars = [];
    Action<int> changed = null!;

    public int Count { get; private set; }

    public static StarRow Build(Node parent, Place place, Action<int> changed)
    {
        var row = parent.Part("Stars", place, (800, 170)).Add(new StarRow { changed = changed });
        for (var count = 1; count <= 5; count++)
            row.AddStar(count);
        return row;
    }

    void AddStar(int count)
    {
        var part = Node.Part($"{count} stars", Middle(160 * (count - 3)), (150, 170));
        stars.Add(part.Picture("Icons/Star", Middle(), 150));
        stars[^1].Color = unlit;
        Buttons.Pressable(part, part, () => Light(count)).PlayAudioOnClick = false;
    }

    void Light(int count)
    {
        foreach (var (place, star) in stars.Index())
        {
            star.Color = place < count ? Palette.White : unlit;
            if (place >= Count && place < count)
                star.Node.PopIn(0.04 * (place - Count));
        }
        Count = count;
        Sound.Play(Sound.Others.LetterSelectA + (count - 1));
        stars[count - 1].Node.Glitter();
        changed(count);
    }
}
