using System.Numerics;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.WordGame.Wheel;

/// <summary>
/// The letter wheel. It has as many places as letters, counter-clockwise from the top. A shuffle
/// moves the letters from place to place, and so changes what a path spells.
/// </summary>
public sealed partial class Pan : StrictSingleton<Pan>
{
    const float MINRADIUS = 154;
    const float MAXRADIUS = 200;
    const float Unit = 1.28f;
    const float TileSize = 146;
    const float LargestTile = 170;
    const float RingMargin = 25;
    const double ShuffleSeconds = 0.15;
    const double PopInStep = 0.04;

    static readonly TextOutline tracedOutline = new(Skin.Gold.Lip, 0.05f);

    readonly List<WheelTile> letterTiles = [];
    readonly List<Label> letterTexts = [];
    Node circle = null!;
    Node centerPoint = null!;
    Node shuffleSign = null!;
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

    /// <summary>The line through the traced letters.</summary>
    public TraceLine Line { get; private set; } = null!;

    /// <summary>How far the letters stand from the middle: the more there are, the further.</summary>
    public static float RadiusFor(int letters) => float.Lerp(MINRADIUS, MAXRADIUS, Math.Clamp((letters - 3) / 9f, 0, 1));

    /// <summary>The position of a place, relative to the wheel's centre.</summary>
    public static Vector2 PointOf(int place, int places, float radius)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * place / places);
        return new Vector2(-sin, cos) * radius;
    }

    /// <summary>Puts a level's letters on the wheel, in the order that the player left them in.</summary>
    /// <param name="gameLevel">The level.</param>
    /// <param name="index">The index under which the order is stored.</param>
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
        var answer = GameLevel.Split(gameLevel.answers)[0];
        ftueHand = Node.Hand(190);
        ftueHand.Add(new GuideHand([.. answer.Select(letter => LetterPositions[PanWord.IndexOf(letter)])]));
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

    /// <summary>Changes the order of the letters, and stores it.</summary>
    public void Shuffle()
    {
        if (NumLetters < 2)
            return;
        ftueHand?.Destroy(); // It would go on to show the old places.
        GetShuffeWord();
        Prefs.SetPanWordIndexes(0, 0, level, indexes);
        foreach (var (place, index) in indexes.Index())
        {
            letterTexts[index].Node.MoveTo(LetterPositions[place], ShuffleSeconds).Named("shuffle");
            letterTiles[place].Node.Bump(0.1f).Delay(ShuffleSeconds + place * 0.02);
        }
        shuffleSign.Rotation = 0;
        shuffleSign.TurnTo(-360, 0.45).Ease(Ease.OutCubic).Named("spin");
        Sound.Play(Sound.Others.Shuffle);
    }

    /// <summary>Rebuilds <see cref="PanWord"/> and hands it to the preview.</summary>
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

    /// <summary>Sends a soft wave round the letters, to invite an idle player.</summary>
    public void Breathe()
    {
        foreach (var (place, index) in indexes.Index())
        {
            foreach (var part in (Node[])[letterTiles[place].Node, letterTexts[index].Node])
                part.PunchScale(0.08f, 0.9, vibrato: 1, elasticity: 0).Ease(Ease.InOutSine).Delay(place * 0.09);
        }
    }

    /// <summary>Converts a window pixel to a position relative to the wheel's centre.</summary>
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
        circle = Node.Part("Disc", Middle()).Add(new Image { Painting = Look.Disc }).Node;
        Line = Node.Part("Line", Middle()).Add<TraceLine>();
        var shuffle = Node.RoundButton(Sign.Shuffle, nameof(Shuffle), Middle(), Shuffle, 116, Plate.Raised(Skin.Violet))
            .ForQuickTaps();
        shuffleSign = shuffle.RT.Children[0];
        centerPoint = Node.Part("Letters", Middle());
    }

    // Seeded by the level, so that everybody starts with the same order.
    void LoadIndexes()
    {
        indexes = Prefs.GetPanWordIndexes(0, 0, level);
        var fresh = Enumerable.Range(0, NumLetters);
        if (indexes.Order().SequenceEqual(fresh))
            return;
        indexes = [.. fresh];
        indexes.Shuffle(seed: level);
        Prefs.SetPanWordIndexes(0, 0, level, indexes);
    }

    void PlaceWords()
    {
        var radius = RadiusFor(NumLetters);
        var scale = Unit * Math.Min(radius / NumLetters / Look.LetterShare, 1);
        circle.Size = new(((radius + TileSize / 2) * 2 + RingMargin) * Unit);
        for (var place = 0; place < NumLetters; place++)
            AddTile(PointOf(place, NumLetters, radius * Unit), Math.Min(TileSize * scale, LargestTile));
        for (var index = 0; index < NumLetters; index++)
            AddLetter(index, ConfigController.Config.fontSizeInDiskMainScene * scale);
    }

    void AddTile(Vector2 point, float size)
    {
        var tile = centerPoint.Part("Tile", Middle(point.X, point.Y - Look.Letter.LipHeight / 2), (size, size));
        tile.PopIn(letterTiles.Count * PopInStep);
        letterTiles.Add(tile.Add(new WheelTile(Look)));
        LetterPositions.Add(point);
    }

    void AddLetter(int index, float fontSize)
    {
        var place = Array.IndexOf(indexes, index);
        var (letter, point) = (char.ToUpperInvariant(word[index]), LetterPositions[place]);
        var label = centerPoint.Heading($"{letter}", Middle(point.X, point.Y), fontSize, width: 1.5f * fontSize);
        label.IsVerbatim = true;
        label.Node.PopIn(place * PopInStep);
        letterTexts.Add(label);
    }

    void Mark(int place, bool isTraced)
    {
        if (letterTiles[place].IsTraced == isTraced)
            return;

        var label = letterTexts[indexes[place]];
        letterTiles[place].Mark(isTraced);
        (label.Color, label.Outline) = isTraced ? (Palette.White, tracedOutline) : (Palette.Ink, (TextOutline?)null);
        if (isTraced)
            label.Node.Bump(0.16f);
    }
}
