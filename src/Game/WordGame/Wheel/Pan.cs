using System.Numerics;
using System.Runtime.InteropServices;

namespace Kestrane.Game.WordGame.Wheel;

/// <summary>
/// The letter wheel. It has as many places as letters, the first on top and the others to its left from there on. A shuffle
/// moves the letters from place to place, and so changes what a path spells.
/// </summary>
public sealed class Pan : Component
{
    /// <summary>How near to a letter's middle a finger must come.</summary>
    public const float Reach = 64 * Unit;

    const float Unit = 1.25f;
    const float LetterSize = 124;

    readonly List<Node> places = [];
    readonly List<Label> letters = [];
    readonly List<Vector2> points = [];
    Node ring = null!;
    Node stand = null!;
    Line line = null!;
    string word = "";
    int level;

    // Which letter of the word stands at each place.
    int[] order = [];

    public required GameLook Look { get; init; }

    /// <summary>The letters in the order of their places.</summary>
    public string PanWord => Spell(Enumerable.Range(0, word.Length));

    /// <summary>How far the letters stand from the middle: the more there are, the further.</summary>
    public static float RadiusFor(int letters) => 154 + 46 * Math.Clamp((letters - 3) / 9f, 0, 1);

    /// <summary>How far a place is from the middle of any wheel.</summary>
    public static Vector2 PointOf(int place, int places, float radius)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * place / places);
        return new Vector2(-sin, cos) * radius;
    }

    /// <summary>Puts a level's letters on the wheel, in the order that the player left them in.</summary>
    public void Load(GameLevel gameLevel, int index)
    {
        word = gameLevel.word.Trim().ToUpperInvariant();
        level = index;
        order = Prefs.GetPanWordIndexes(0, 0, level);
        var fresh = Enumerable.Range(0, word.Length);
        if (!order.Order().SequenceEqual(fresh))
        {
            order = [.. fresh];
            new Rng((ulong)level).Shuffle(order);
            Prefs.SetPanWordIndexes(0, 0, level, order);
        }
        PutLetters();
        if (gameLevel.levelNumber == 0)
            Node.Hand(190).Add(new GuideHand(this));
    }

    /// <summary>Changes the order of the letters, for good.</summary>
    public void Shuffle()
    {
        if (word.Length < 2)
            return;
        var before = order.ToArray();
        while (order.SequenceEqual(before))
            Rng.Shared.Shuffle(order);
        Prefs.SetPanWordIndexes(0, 0, level, order);
        foreach (var (place, index) in order.Index())
            letters[index].Node.MoveTo(PointOf(place), 0.15).Named("shuffle");
        Sound.Play(Sound.Others.Shuffle);
    }

    /// <summary>Lets a soft wave run through the letters.</summary>
    public void Breathe()
    {
        foreach (var (place, index) in order.Index())
            letters[index].Node.PunchScale(0.1f, 0.9, vibrato: 1, elasticity: 0).Ease(Ease.InOutSine).Delay(place * 0.09);
    }

    /// <summary>From pixels to the distance from the wheel's middle.</summary>
    public Vector2 FromScreen(Vector2 pixel) => stand.FromScreen(pixel);

    /// <summary>How far a place is from the wheel's middle.</summary>
    public Vector2 PointOf(int place) => PointOf(place, word.Length, RadiusFor(word.Length) * Unit);

    /// <summary>The place that a finger touches, or none.</summary>
    public int? PlaceAt(Vector2 finger)
    {
        var nearest = 0;
        for (var place = 1; place < word.Length; place++)
        {
            if (Vector2.Distance(finger, PointOf(place)) < Vector2.Distance(finger, PointOf(nearest)))
                nearest = place;
        }
        return word.Length > 0 && Vector2.Distance(finger, PointOf(nearest)) < Reach ? nearest : null;
    }

    /// <summary>What a path over places spells.</summary>
    public string Spell(IEnumerable<int> path) => string.Concat(path.Select(place => word[order[place]]));

    /// <summary>Marks the letters of a path and leads a line through them, and on to the finger if it has left the last one.</summary>
    public void Trace(List<int> path, Vector2 finger)
    {
        points.Clear();
        foreach (var place in path)
            points.Add(PointOf(place));
        if (path.Count == 1 || (path.Count > 1 && Vector2.Distance(finger, points[^1]) >= Reach))
            points.Add(finger);
        line.Points = CollectionsMarshal.AsSpan(points);
        for (var place = 0; place < places.Count; place++)
            Mark(place, path.Contains(place));
    }

    protected override void OnCreated()
    {
        ring = Node.Plate(Look.Disc, Middle()).Node;
        line = Node.Part("Line", Middle()).Add(new Line { Color = Skin.Gold.Foot, Width = 26, IsSmooth = true });
        stand = Node.Part("Letters", Middle());
        Node.RoundButton("Icons/Shuffle", Middle(), Shuffle, plate: Plates.Inset);
    }

    void PutLetters()
    {
        var radius = RadiusFor(word.Length);
        var size = LetterSize * Unit * Math.Min(radius / word.Length / 32, 1);
        ring.Size = new(((radius + LetterSize / 2) * 2 + 25) * Unit);
        stand.DestroyChildren();
        places.Clear();
        letters.Clear();
        for (var place = 0; place < word.Length; place++)
        {
            var point = PointOf(place);
            places.Add(stand.Plate(Look.Traced, Middle(point.X, point.Y), (size, size)).Node);
            places[place].Hide();
        }
        foreach (var (index, letter) in word.Index())
        {
            var point = PointOf(Array.IndexOf(order, index));
            letters.Add(stand.Heading($"{letter}", Middle(point.X, point.Y), size * 0.68f, width: size));
            letters[index].IsVerbatim = true;
            letters[index].Node.PopIn(index * 0.04);
        }
    }

    void Mark(int place, bool isTraced)
    {
        if (places[place].ActiveSelf == isTraced)
            return;
        places[place].ActiveSelf = isTraced;
        letters[order[place]].Color = isTraced ? Palette.White : Palette.Ink;
        if (isTraced)
            places[place].PunchScale(0.12f, 0.2, vibrato: 1, elasticity: 0.5f);
    }
}
