using System.Numerics;
using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Levels;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.WordGame.Wheel;

/// <summary>
/// The letter wheel. It has as many places as letters, the first on top and the others to its left from there on. A shuffle
/// moves the letters from place to place, and so changes what a path spells.
/// </summary>
public sealed partial class Pan : StrictSingleton<Pan>
{
    const float MINRADIUS = 154;
    const float MAXRADIUS = 200;
    const float Unit = 1.25f;
    const float LetterSize = 124;

    readonly List<Image> letterTiles = [];
    readonly List<Label> letterTexts = [];
    Node circle = null!;
    Node centerPoint = null!;
    Node? ftueHand;
    string word = "";
    int level;

    // Which letter of the word stands at each place.
    int[] indexes = [];

    public Pan() => AutoFlagDDOL = false;

    public required GameLook Look { get; init; }

    public required TextPreview TextPreview { get; init; }

    public int NumLetters => word.Length;

    /// <summary>The letters in the order of their places.</summary>
    public string PanWord { get; private set; } = "";

    /// <summary>Where the places are, from the wheel's middle.</summary>
    public List<Vector2> LetterPositions { get; } = [];

    /// <summary>Leads through the traced letters.</summary>
    public Line Line { get; private set; } = null!;

    /// <summary>How far the letters stand from the middle: the more there are, the further.</summary>
    public static float RadiusFor(int letters) => float.Lerp(MINRADIUS, MAXRADIUS, Math.Clamp((letters - 3) / 9f, 0, 1));

    /// <summary>How far a place is from the middle of any wheel.</summary>
    public static Vector2 PointOf(int place, int places, float radius)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * place / places);
        return new Vector2(-sin, cos) * radius;
    }

    /// <summary>Puts a level's letters on the wheel, in the order that the player left them in.</summary>
    /// <param name="gameLevel">The level.</param>
    /// <param name="index">Under which number the order is kept.</param>
    public void Load(GameLevel gameLevel, int index)
    {
        ResetForLoadingDailyChallenge();
        word = gameLevel.word.Trim();
        level = index;
        LoadIndexes();
        GetPanWord();
        PlaceWords();
        if (gameLevel.levelNumber != 0)
            return;
        ftueHand = Node.Hand(190);
        ftueHand.Add(new GuideHand(LetterPositions));
    }

    /// <summary>Clears the wheel for another level.</summary>
    public void ResetForLoadingDailyChallenge()
    {
        ftueHand?.Destroy();
        centerPoint.DestroyChildren();
        letterTiles.Clear();
        letterTexts.Clear();
        LetterPositions.Clear();
        indexes = [];
        word = "";
    }

    /// <summary>Changes the order of the letters, for good.</summary>
    public void Shuffle()
    {
        if (NumLetters < 2)
            return;
        GetShuffeWord();
        Prefs.SetPanWordIndexes(0, 0, level, indexes);
        foreach (var (place, index) in indexes.Index())
            letterTexts[index].Node.MoveTo(LetterPositions[place], 0.15).Named("shuffle");
        Sound.Play(Sound.Others.Shuffle);
    }

    /// <summary>Reads anew what the wheel spells, and tells it where words are spelled.</summary>
    public void GetPanWord()
    {
        PanWord = string.Concat(indexes.Select(index => word[index]));
        TextPreview.Word = PanWord.ToUpperInvariant();
    }

    /// <summary>Finds another order for the letters.</summary>
    public void GetShuffeWord()
    {
        var before = indexes.ToArray();
        while (indexes.SequenceEqual(before))
            Rng.Shared.Shuffle(indexes);
        GetPanWord();
    }

    /// <summary>Lets a soft wave run through the letters.</summary>
    public void Breathe()
    {
        foreach (var (place, index) in indexes.Index())
            letterTexts[index].Node.PunchScale(0.1f, 0.9, vibrato: 1, elasticity: 0).Ease(Ease.InOutSine).Delay(place * 0.09);
    }

    /// <summary>From pixels to the distance from the wheel's middle.</summary>
    public Vector2 FromScreen(Vector2 pixel) => centerPoint.FromScreen(pixel);

    /// <summary>Shows which letters belong to the traced word.</summary>
    public void Mark(List<int> path)
    {
        for (var place = 0; place < letterTiles.Count; place++)
            Mark(place, path.Contains(place));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        circle = Node.Plate(Look.Disc, Middle()).Node;
        Line = Node.Part("Line", Middle()).Add(new Line { Color = Skin.Gold.Foot, Width = 26, IsSmooth = true });
        centerPoint = Node.Part("Letters", Middle());
        var shuffle = Node.Plate(Plates.Inset with { Corner = 0.5f }, Middle(), (128, 128)).Node;
        shuffle.Name = nameof(Shuffle);
        shuffle.Sign(Sign.Shuffle, Middle(), 80).Color = Skin.Violet.Foot;
        Buttons.Pressable(shuffle, shuffle, Shuffle);
    }

    // As long as the player has not shuffled them, the letters of a level stand as they do for everybody.
    void LoadIndexes()
    {
        indexes = Prefs.GetPanWordIndexes(0, 0, level);
        var fresh = Enumerable.Range(0, NumLetters);
        if (indexes.Order().SequenceEqual(fresh))
            return;
        indexes = [.. fresh];
        new Rng((ulong)level).Shuffle(indexes);
        Prefs.SetPanWordIndexes(0, 0, level, indexes);
    }

    void PlaceWords()
    {
        var radius = RadiusFor(NumLetters);
        var scale = Unit * Math.Min(radius / NumLetters / Look.LetterShare, 1);
        var size = LetterSize * scale;
        var fontSize = ConfigController.Config.fontSizeInDiskMainScene * scale;
        circle.Size = new(((radius + LetterSize / 2) * 2 + 25) * Unit);
        for (var place = 0; place < NumLetters; place++)
        {
            var point = PointOf(place, NumLetters, radius * Unit);
            LetterPositions.Add(point);
            letterTiles.Add(centerPoint.Plate(Look.Traced, Middle(point.X, point.Y), (size, size)));
            letterTiles[place].Node.Hide();
        }
        for (var index = 0; index < NumLetters; index++)
        {
            var point = LetterPositions[Array.IndexOf(indexes, index)];
            var letter = char.ToUpperInvariant(word[index]);
            letterTexts.Add(centerPoint.Heading($"{letter}", Middle(point.X, point.Y), fontSize, width: 2 * size));
            letterTexts[index].IsVerbatim = true;
            letterTexts[index].Node.PopIn(index * 0.04);
        }
    }

    void Mark(int place, bool isTraced)
    {
        var tile = letterTiles[place].Node;
        if (tile.ActiveSelf == isTraced)
            return;
        tile.ActiveSelf = isTraced;
        letterTexts[indexes[place]].Color = isTraced ? Palette.White : Palette.Ink;
        if (isTraced)
            tile.PunchScale(0.12f, 0.2, vibrato: 1, elasticity: 0.5f);
    }
}
