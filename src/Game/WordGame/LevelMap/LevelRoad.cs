/*
 * Draws the levels as rows of a scrolling list and joins them with a road that turns at the row
 * ends. RecycledRows calls BuildRow with a row's index, and everything in the row is worked out
 * from that index and from the unlocked level. Levels count from 0 throughout and only the printed
 * number is one higher. ScrollTo needs the list that OnCreated makes.
 */
using System.Numerics;
using Kestrane.Game.Core.Online.Social;
using Kestrane.Game.Core.Play.Progress;
using SkiaSharp;

namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>All levels along one winding road that scrolls, with the player's friends on theirs.</summary>
/// <param name="columns">How many levels stand in a row.</param>
/// <param name="play">Starts a level.</param>
sealed class LevelRoad(int columns, Action<int> play) : Component
{
    const float Pitch = 216;
    const float RowHeight = 270;
    /// <summary>
    /// Half a row, so that the two halves of a turn meet on the border between rows.
    /// </summary>
    const float Turn = RowHeight / 2;
    const int TurnPoints = 24;

    static readonly SKColor travelled = 0xFFFFDF9C;
    static readonly SKColor ahead = 0xFF7562B4;
    static readonly Skin locked = new(0xFF6B58A8, 0xFF4C3A8C, 0xFF30226A);

    readonly int levelCount = Worlds.LevelCount;
    RecycledRows rows = null!;

    /// <summary>
    /// Whole-number division gives the row: with 5 columns, level 12 lies in row 2.
    /// </summary>
    public void ScrollTo(int level) => rows.Centre(level / columns);

    protected override void OnCreated()
    {
        var view = Node.Add<ScrollView>();
        // Rounds up, so that a last row that is not full still counts: 23 levels in 5 columns give
        // 27 / 5 = 5 rows.
        rows = Node.Add(new RecycledRows((levelCount + columns - 1) / columns, RowHeight, BuildRow));
        var friends = view.Content.Part("Friends", Top());
        // One marker per level, in level order, so that a marker's place in the list is its level.
        var markers = Enumerable.Range(0, CommonConst.TOTAL_LEVELS)
            .Select(level => friends.Part("Marker", Top(level / columns * RowHeight + 56, right: XOf(level) + 60)));
        friends.Add(new FriendAvatars([.. markers]));
    }

    // Every second row runs backwards, so that the road never jumps.
    int DirectionOf(int level) => level / columns % 2 == 0 ? 1 : -1;

    /// <summary>
    /// Mirrored in every second row, which puts a row's last level and the next row's first at the
    /// same x.
    /// </summary>
    float XOf(int level) => FromMiddle(level % columns, columns) * Pitch * DirectionOf(level);

    void BuildRow(Node row, int index)
    {
        var (first, last) = (index * columns, Math.Min(levelCount, (index + 1) * columns) - 1);
        // The level in this row where the colour changes. In a row of 10 to 14 with 12 unlocked,
        // the road is travelled up to 12 and ahead after it. With 20 unlocked this is 14 and with
        // 3 it is 10, so the row has one colour.
        var reached = Math.Clamp(Prefs.UnlockedLevel, first, last);
        // Bend runs from the level outwards, so it is reversed to arrive at the level. It starts
        // 135 out and 135 up, just where the row above ends its own half. The very first level has
        // no turn, only its own point.
        Vector2[] arrival = first > 0 ? [.. Bend(first, up: true).Reverse()] : [new(XOf(first), 0)];
        Vector2[] departure = last < levelCount - 1 ? [.. Bend(last, up: false)] : [new(XOf(last), 0)];
        AddRoad(row, first <= Prefs.UnlockedLevel ? travelled : ahead, [.. arrival, new(XOf(reached), 0)]);
        AddRoad(row, last < Prefs.UnlockedLevel ? travelled : ahead, [new(XOf(reached), 0), .. departure]);
        for (var level = first; level <= last; level++)
            AddLevel(row, level);
    }

    // Each row draws its own half of the turn, so that no row covers the buttons of another.
    IEnumerable<Vector2> Bend(int level, bool up) =>
        from step in Enumerable.Range(0, TurnPoints + 1)
        let angle = step * MathF.PI / 2 / TurnPoints
        let outwards = DirectionOf(level) * (up ? -1 : 1)
        select new Vector2(XOf(level) + outwards * Turn * MathF.Sin(angle), (up ? Turn : -Turn) * (1 - MathF.Cos(angle)));

    static void AddRoad(Node row, SKColor color, Vector2[] points) =>
        row.Part("Road", Middle()).Add(new Line { Color = color, Width = 40, Points = points });

    void AddLevel(Node row, int level)
    {
        // The unlocked level is both open and next. With 12 unlocked, 11 is green with a star, 12
        // is gold and pulses, and 13 has a lock.
        var (isOpen, isNext) = (level <= Prefs.UnlockedLevel, level == Prefs.UnlockedLevel);
        var skin = isNext ? Skin.Gold : isOpen ? Skin.Green : locked;
        var stop = row.Part($"{level + 1}", Middle(XOf(level)), (164, 164));
        if (isNext)
            stop.Sunburst(Middle(), 380, Skin.Gold.Top);
        var face = stop.Plate(Plate.Raised(skin) with { RimWidth = 6, LipHeight = 10 }, Fill()).Node;
        var number = face.Outlined($"{level + 1}", at => at.Fill(14, 0, 14, 10), 70, skin.Lip);
        number.Wrap = false;
        if (isNext)
            stop.Pulse(1.1f);
        else
            face.Picture(isOpen ? "Icons/Star" : "Icons/Lock", Bottom(-28), 62);
        // A locked level stays pressable, so that a press is answered with a shake and a sound.
        Buttons.Pressable(stop, face, isOpen ? () => play(level) : () => Refuse(face)).Precedence = isNext ? 1 : 0;
    }

    static void Refuse(Node face)
    {
        face.ShakeRotation(10, 0.3, vibrato: 20, randomness: 0);
        Sound.Play(Sound.Others.Incorrect, 0.6f);
    }
}
