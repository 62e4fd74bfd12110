namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>Stacks the blocks of the level-complete screen; in a wide window they stand in two columns.</summary>
sealed class WinLayout(Node hero, Node card, Node shares, Node buttons) : LayoutRule
{
    const float TopBar = 150;
    const float Foot = 40;
    const float Gap = 24;
    const float WidestGap = 70;

    protected override void Arrange()
    {
        if (Screen.IsLandscape)
        {
            Stack(-Node.Width / 4, Node.Width / 2, hero, shares);
            Stack(Node.Width / 4 - 20, Node.Width / 2, card, buttons);
        }
        else
        {
            Stack(0, Node.Width, hero, card, shares, buttons);
        }
    }

    void Stack(float x, float width, params Node[] all)
    {
        var blocks = Array.FindAll(all, block => block.ActiveSelf);
        var (room, needed) = (Node.Height - TopBar - Foot, blocks.Sum(block => block.Height + Gap));
        var scale = Math.Min(1, Math.Min(room / needed, width / blocks.Max(block => block.Width)));
        var spare = Math.Min(WidestGap - Gap, (room - needed * scale) / (blocks.Length + 1));
        var top = TopBar + (room - needed * scale - spare * (blocks.Length - 1)) / 2;
        foreach (var block in blocks)
        {
            block.At(0.5f, 1, x, -top).Scale = new(scale);
            top += (block.Height + Gap) * scale + spare;
        }
    }
}
