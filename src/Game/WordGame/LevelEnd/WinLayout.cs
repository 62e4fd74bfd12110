/*
 * Places the blocks between the top bar and the button, in one column or, in landscape, in two.
 * Arrange picks the columns and Stack fills one: it drops inactive blocks, lets the hero take
 * spare height, then shrinks and spreads what is left. The hero must be fitted before the heights
 * are added up, because fitting changes its height.
 */
namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>
/// Stacks the blocks of the level-complete screen above its button, which stays at its spot whatever a level has won. In a wide
/// window they stand in two columns. Spare height goes to the trophy.
/// </summary>
sealed class WinLayout(Node hero, Node trophy, Node card, Node shares, Node button) : LayoutRule
{
    public const float TitleHeight = 170;
    public const float LowestHero = 590;

    const float HighestHero = 800;
    const float TopBar = 150;
    const float Foot = 40;
    const float Gap = 16;
    const float WidestGap = 70;

    protected override void Arrange()
    {
        var aboveButton = Foot + button.Height + Gap;
        if (Screen.IsLandscape)
        {
            var (left, right) = (-Node.Width / 4 + 10, Node.Width / 4 - 20);
            button.At(0.5f, 0, right, Foot);
            Stack(left, Node.Width / 2 - 60, Foot, hero, shares);
            // Only this column keeps clear of the button, which stands under it; the left one may
            // reach down to the foot.
            Stack(right, Node.Width / 2, aboveButton, card);
        }
        else
        {
            button.At(0.5f, 0, 0, Foot);
            Stack(0, Node.Width, aboveButton, hero, card, shares);
        }
    }

    void Stack(float x, float width, float foot, params Node[] all)
    {
        // At least one block must be active, as the first one is read next.
        var blocks = Array.FindAll(all, block => block.ActiveSelf);
        var room = Node.Height - TopBar - foot;
        if (blocks[0] == hero)
            FitHero(room - blocks.Skip(1).Sum(block => block.Height) - blocks.Length * Gap);
        var needed = blocks.Sum(block => block.Height + Gap);
        var scale = Math.Min(1, Math.Min(room / needed, width / blocks.Max(block => block.Width)));
        // With room for 1500 and three blocks needing 1300, the scale is 1 and the spare 200 / 4 =
        // 50, under the limit of 54. The first block then starts at 150 + (200 - 100) / 2 = 200.
        // If height is short, the scale uses it all up and the spare is 0.
        var spare = Math.Min(WidestGap - Gap, (room - needed * scale) / (blocks.Length + 1));
        var top = TopBar + (room - needed * scale - spare * (blocks.Length - 1)) / 2;
        foreach (var block in blocks)
        {
            block.At(0.5f, 1, x, -top).Scale = new(scale);
            top += (block.Height + Gap) * scale + spare;
        }
    }

    void FitHero(float height)
    {
        hero.Size = hero.Size with { Y = Math.Clamp(height, LowestHero, HighestHero) };
        // The trophy fills what the title leaves, so it grows with the hero.
        trophy.Scale = new((hero.Height - TitleHeight) / TrophyStand.Height);
    }
}
