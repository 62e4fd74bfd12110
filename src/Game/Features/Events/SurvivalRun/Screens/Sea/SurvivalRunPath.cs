/*
 * Lays out the sea from a chart, once, when the component is created. Creatures, dots and ripples
 * come first, then the treasure, then the islands, so that later things cover earlier ones. The
 * popup afterwards reads the islands and the treasure to animate them, and takes positions for the
 * crowd from the same chart.
 */
using System.Numerics;
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens.Sea;

/// <summary>The islands from the start to the treasure, and what lives in the sea around them.</summary>
sealed class SurvivalRunPath(SeaChart chart) : Component
{
    const int DotsPerStep = 7;

    readonly List<SurvivalRunPathNodeUI> islands = [];
    Node dolphin = null!;

    public SeaChart Chart => chart;

    public IReadOnlyList<SurvivalRunPathNodeUI> Islands => islands;

    public Node Treasure { get; private set; } = null!;

    public void LetDolphinLeap()
    {
        // Up and back take 0.4 seconds each, as long together as the full turn.
        dolphin.MoveBy(new(0, 110), 0.4).Ease(Ease.OutQuad).Yoyo(2);
        dolphin.TurnBy(360, 0.8).Ease(Ease.InOutSine);
    }

    protected override void OnCreated()
    {
        Node.RunPicture("boat", At(chart.Boat), 170).Node.Bob(1.7);
        Node.RunPicture("turtle", At(chart.Turtle), 104).Node.Bob(2.1);
        // The outer node bobs and the inner one leaps, so the two movements do not disturb each
        // other.
        var swimmer = Node.Part("Swimmer", At(chart.Dolphin));
        dolphin = swimmer.RunPicture("dolphin", Middle(), 140).Node;
        swimmer.Bob(1.3);
        for (var number = 0; number <= chart.Levels; number++)
        {
            AddDots(chart.IslandAt(number), number == chart.Levels ? chart.Treasure : chart.IslandAt(number + 1));
            Node.RunPicture("island_ripples", At(chart.IslandAt(number)), 340 * chart.ScaleAt(number));
        }

        AddTreasure();
        // Built from the farthest to the nearest, so nearer islands cover farther ones. Inserting
        // at the front still leaves island n at index n.
        for (var number = chart.Levels; number >= 0; number--)
        {
            var island = Node.Part($"Island {number}", At(chart.IslandAt(number)));
            islands.Insert(0, island.Add(new SurvivalRunPathNodeUI(number, chart.ScaleAt(number))));
        }
    }

    static Place At(Vector2 point) => Middle(point.X, point.Y);

    void AddTreasure()
    {
        Treasure = Node.Part("Treasure", At(chart.Treasure + new Vector2(0, 120)), (420, 260));
        Treasure.RunPicture("island_treasure", Middle(up: 30), 720);
        var pool = Treasure.Plaque(EventTheme.Cup, $"{RunParts.Config.rewardPoolCoins:N0}", Bottom(-66), 280);
        pool.Node.Fill(left: 50, right: 10);
        pool.Node.Parent!.Picture("UI/coin_icon", Left(-20), 88);
    }

    void AddDots(Vector2 from, Vector2 to)
    {
        var way = Route.Arc(from, to, from.X < to.X ? -0.1f : 0.1f);
        for (var dot = 0; dot < DotsPerStep; dot++)
        {
            // Seven dots stand at 0.26, 0.34 and so on to 0.74 of the way, which keeps both ends
            // free for the islands.
            var point = way.At(0.26f + 0.48f * dot / (DotsPerStep - 1));
            Node.Plate(Plate.Flat(Palette.White.Fade(0.7f)), At(point), (12, 12)).CatchesTouches = false;
        }
    }
}
