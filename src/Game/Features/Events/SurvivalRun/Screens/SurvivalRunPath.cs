/*
 * Draws the islands with their numbers, the dotted ways between them and the treasure, and tells
 * the popup where an island lies. OnCreated builds everything once. The popup then calls StandOn
 * for a state at rest, and MakeRoom and Sink around a hop, for the island ahead and the one left
 * behind. Positions count from the middle of the board, so the crowd and the badge can share them.
 */
using System.Numerics;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>
/// The islands from the start to the treasure. After k won levels the crowd stands on island k; 0 is the start.
/// </summary>
sealed class SurvivalRunPath(int levels) : Component
{
    public const float Width = 1080;
    public const float Height = 1500;

    const float CrowdedScale = 1.45f;
    const int DotsPerStep = 7;

    static readonly Vector2 treasure = new(0, 430);

    /// <summary>
    /// Indexed by island number, with the start at 0.
    /// </summary>
    readonly List<Node> islands = [];
    readonly Dictionary<int, Node> numbers = [];

    /// <summary>
    /// Island 0 has far = 0 and lies at (-270, -500). Dividing by levels + 1 keeps far below 1, so
    /// the last island stays short of the treasure. With 7 levels the first step climbs about 125
    /// and the last about 98.
    /// </summary>
    public Vector2 PlaceOf(int island)
    {
        // The steps get shorter towards the horizon.
        var far = 1 - MathF.Pow(1 - island / (levels + 1f), 1.15f);
        var side = island % 2 == 0 ? -1 : 1;
        return new(side * float.Lerp(270, 225, far) + 30 * MathF.Sin(island * 2.1f), float.Lerp(-500, 380, far));
    }

    /// <summary>Shows the path at rest: the islands behind the crowd have sunk.</summary>
    public void StandOn(int current)
    {
        foreach (var (number, island) in islands.Index())
        {
            // A hop may have been cut short; its tweens would go on to overwrite the scale and
            // alpha set here.
            island.StopTweens();
            island.Get<FadeGroup>()!.StopTweens();
            island.Get<FadeGroup>()!.Alpha = number < current ? 0 : 1;
            island.Scale = new(number == current ? CrowdedScale : ScaleOf(number));
            numbers.GetValueOrDefault(number)?.ActiveSelf = number > current;
        }
    }

    public void MakeRoom(int island)
    {
        // Needs an island from 1 up, as the start has no number.
        numbers[island].Hide();
        islands[island].ScaleTo(CrowdedScale, 0.4).Ease(Ease.OutBack);
    }

    public void Sink(int island)
    {
        islands[island].Get<FadeGroup>()!.FadeTo(0, 0.4).Ease(Ease.InQuad);
        islands[island].ScaleTo(1, 0.4);
    }

    protected override void OnCreated()
    {
        Node.Sea("boat", Middle(-440, 330), 150);
        Node.Sea("dolphin", Middle(455, 330), 120);
        Node.Sea("turtle", Middle(-470, -130), 96);
        for (var number = 0; number <= levels; number++)
        {
            AddDots(PlaceOf(number), number == levels ? treasure : PlaceOf(number + 1));
            Node.Sea("island_ripples", Middle(PlaceOf(number).X, PlaceOf(number).Y), 340 * ScaleOf(number));
        }
        Node.Sea("island_treasure", Middle(treasure.X, treasure.Y + 150), 720);
        // Adds the far islands first, so nearer ones come later among the children. Inserting at
        // the front still leaves each island at its own number.
        for (var number = levels; number >= 0; number--)
            islands.Insert(0, AddIsland(number));
    }

    float ScaleOf(int island) => float.Lerp(1.1f, 0.62f, (float)island / levels);

    Node AddIsland(int number)
    {
        var island = Node.Part($"Island {number}", Middle(PlaceOf(number).X, PlaceOf(number).Y));
        island.Add<FadeGroup>();
        island.Sea("island_step", Middle(), 380);
        if (number > 0)
            numbers[number] = island.Outlined($"{number}", Middle(up: 14), 92, Skin.Green.Lip, width: 200).Node;
        return island;
    }

    void AddDots(Vector2 from, Vector2 to)
    {
        var way = Route.Arc(from, to, from.X < to.X ? -0.1f : 0.1f);
        for (var dot = 0; dot < DotsPerStep; dot++)
        {
            // Spreads the dots from 0.26 to 0.74 of the way, 0.08 apart, which leaves both ends
            // free for the islands.
            var point = way.At(0.26f + 0.48f * dot / (DotsPerStep - 1));
            Node.Plate(Plate.Flat(Palette.White.Fade(0.7f)), Middle(point.X, point.Y), (12, 12)).CatchesTouches = false;
        }
    }
}
