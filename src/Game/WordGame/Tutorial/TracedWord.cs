/*
 * Plays an endless demo of one word. OnCreated builds the board cells, the wheel tiles and the
 * hand; each enabling then starts Repeat, which hides the board's letters, lets Trace lead the
 * hand over the wheel, and has FillBoard reveal the word. The tile lists are in the order of the
 * word's letters, so both steps simply walk through them.
 */
using System.Collections;
using System.Numerics;
using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.WordGame.Tutorial;

/// <summary>A hand that traces a word on a small wheel, again and again; the word then stands on its tiles.</summary>
sealed class TracedWord : Component
{
    const string Word = "CAT";
    const float Radius = 148;
    const float TileSize = 140;

    readonly List<LetterTile> boardTiles = [];
    readonly List<WheelTile> wheelTiles = [];
    readonly List<Vector2> path = [];
    TraceLine line = null!;
    Node hand = null!;

    protected override void OnCreated()
    {
        var tone = Background.Numbered(MainController.Background)?.Tone ?? Palette.Ink;
        var board = Node.Framed(GameLook.Panel(tone), Top(), (500, 184)).Node;
        var wheel = Node.Part("Wheel", Bottom(), (500, 500));
        wheel.Add(new Image { Painting = GameLook.New.Disc });
        line = wheel.Part("Line", Middle()).Add<TraceLine>();
        foreach (var (place, letter) in Word.Index())
        {
            var point = PointOf(place);
            var tile = wheel.Part("Tile", Middle(point.X, point.Y), (TileSize, TileSize));
            wheelTiles.Add(tile.Add(new WheelTile(GameLook.New)));
            tile.Heading($"{letter}", Middle(up: 4), 100, width: TileSize).IsVerbatim = true;
            // Centres lie at -150, 0 and 150, which is symmetrical for three letters only; a
            // longer word needs another offset.
            var cell = board.Plate(GameLook.New.Cell, Middle(right: 150 * (place - 1)), (136, 136)).Node;
            boardTiles.Add(cell.Tile($"{letter}", Middle(), 136));
        }
        hand = wheel.Hand(170);
    }

    protected override void OnEnabled() => this.Run(Repeat());

    /// <summary>
    /// Uses the real wheel's layout, counter-clockwise from the top: place 0 is (0, 148), place 1
    /// about (-128, -74).
    /// </summary>
    static Vector2 PointOf(int letter) => Pan.PointOf(letter, Word.Length, Radius);

    IEnumerator Repeat()
    {
        while (true)
        {
            boardTiles.ForEach(tile => tile.Node.Hide());
            yield return hand.MoveTo(PointOf(0), 0.5).Ease(Ease.InOutSine);
            yield return Trace();
            yield return FillBoard();
            yield return Wait.Seconds(1.6);
            // Holds the next round back for as long as Time.IsUnattended is set.
            yield return Wait.Until(() => !Time.IsUnattended);
        }
    }

    IEnumerator Trace()
    {
        // Drops the points of the previous round, which would otherwise be drawn again.
        path.Clear();
        foreach (var (place, tile) in wheelTiles.Index())
        {
            // Repeat has already brought the hand to the first letter.
            if (place > 0)
                yield return hand.MoveTo(PointOf(place), 0.6).Ease(Ease.InOutSine).OnStep(DrawLine);
            tile.Mark(isTraced: true);
            // Added only after the move, so that DrawLine joins the letters reached so far to the
            // moving hand.
            path.Add(PointOf(place));
        }
        yield return Wait.Seconds(0.4);
        line.FadeOut(Skin.Green);
        wheelTiles.ForEach(tile => tile.Mark(isTraced: false));
    }

    void DrawLine() => line.Show([.. path, hand.Position]);

    IEnumerator FillBoard()
    {
        foreach (var tile in boardTiles)
        {
            tile.Node.Show();
            tile.Node.PopIn();
            tile.Node.Sparks(5, 130);
            yield return Wait.Seconds(0.1);
        }
    }
}
