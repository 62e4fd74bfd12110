/*
 * Draws one empty cell for each letter of Word, then runs a coroutine that lays gold tiles over
 * the places in revealed, in the order given. It plays Rounds times, and the tiles of the last
 * round stay.
 */
using System.Collections;

namespace Kestrane.Game.WordGame.Help;

/// <summary>A row of cells that demonstrates a booster in a loop.</summary>
/// <param name="revealed">The places whose letters it shows.</param>
sealed class BoosterDemo(int[] revealed) : Component
{
    const string Word = "MAGIC";
    const float CellSize = 124;
    /// <summary>
    /// Measured from centre to centre, so cells of 124 stand 12 apart.
    /// </summary>
    const float Pitch = 136;
    const int Rounds = 6;

    protected override void OnCreated()
    {
        for (var place = 0; place < Word.Length; place++)
            Node.Cell(PlaceOf(place), CellSize);
        this.Run(Play());
    }

    static Place PlaceOf(int index) => Middle(FromMiddle(index, Word.Length) * Pitch);

    IEnumerator Play()
    {
        // Tiles have a parent of their own, so clearing them between rounds leaves the cells in
        // place.
        var tiles = Node.Part("Tiles", Fill());
        for (var round = 0; round < Rounds; round++)
        {
            tiles.DestroyChildren();
            yield return Wait.Seconds(0.7);
            // With [3, 0, 4, 1, 2] the letters come as I, M, C, A, G, and a round lasts about 0.7
            // + 5 * 0.12 + 1.8 = 3.1 seconds.
            foreach (var place in revealed)
            {
                var tile = tiles.Tile($"{Word[place]}", PlaceOf(place), CellSize, gold: true).Node;
                tile.PopIn();
                tile.Glitter();
                yield return Wait.Seconds(0.12);
            }

            yield return Wait.Seconds(1.8);
        }
    }
}
