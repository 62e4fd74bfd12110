using System.Collections;
using System.Numerics;
using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.WordGame.Tutorial;

/// <summary>A hand that traces a word on a small wheel, again and again; the word then stands on its tiles.</summary>
sealed class TracedWord : Component
{
    const string Word = "CAT";
    const float Radius = 150;
    const float LetterSize = 130;

    readonly List<LetterTile> tiles = [];
    readonly List<Node> marks = [];
    readonly List<Label> letters = [];
    readonly List<Vector2> way = [];
    Line line = null!;
    Node hand = null!;

    protected override void OnCreated()
    {
        var wheel = Node.Plate(Plates.Disc, Bottom(), (520, 520)).Node;
        line = wheel.Part("Line", Middle()).Add(new Line { Color = Skin.Gold.Foot, Width = 22 });
        for (var i = 0; i < Word.Length; i++)
        {
            var place = Middle(PointOf(i).X, PointOf(i).Y);
            marks.Add(wheel.Plate(Plates.GoldTile with { Corner = 0.5f }, place, (LetterSize, LetterSize)).Node);
            letters.Add(wheel.Heading(Word[i..(i + 1)], place, 86, width: LetterSize));
            letters[i].IsVerbatim = true;
            var cell = Node.Plate(Plates.Cell, Top(20, right: 150 * (i - 1)), (136, 136)).Node;
            tiles.Add(cell.Tile(Word[i..(i + 1)], Middle(), 136));
        }
        hand = wheel.Hand(170);
    }

    protected override void OnEnabled() => this.Run(Trace());

    static Vector2 PointOf(int letter) => Pan.PointOf(letter, Word.Length, Radius);

    IEnumerator Trace()
    {
        while (true)
        {
            Begin();
            yield return Wait.Seconds(0.5);
            for (var i = 0; i < Word.Length; i++)
            {
                if (i > 0)
                    yield return hand.MoveTo(PointOf(i), 0.7).Ease(Ease.InOutSine).OnStep(Draw);
                Mark(i, isTraced: true);
                way.Add(PointOf(i));
            }
            yield return Wait.Seconds(0.4);
            for (var i = 0; i < Word.Length; i++)
            {
                tiles[i].Node.Show();
                tiles[i].Node.PopIn();
                yield return Wait.Seconds(0.1);
            }
            yield return Wait.Seconds(1.6);
        }
    }

    void Begin()
    {
        way.Clear();
        hand.Position = PointOf(0);
        line.Points = [];
        for (var i = 0; i < Word.Length; i++)
        {
            Mark(i, isTraced: false);
            tiles[i].Node.Hide();
        }
    }

    void Draw() => line.Points = [.. way, hand.Position];

    void Mark(int letter, bool isTraced)
    {
        marks[letter].ActiveSelf = isTraced;
        letters[letter].Color = isTraced ? Palette.White : Palette.Ink;
    }
}
