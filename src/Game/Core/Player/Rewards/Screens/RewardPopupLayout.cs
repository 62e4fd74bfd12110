/*
 * Sizes and places the head, chest, grid and foot of a reward popup anew on each Arrange.
 * ArrangeTall or ArrangeWide first sets the reward limit per row, scales the chest and fits the
 * grid into what is left. Arrange then centres the parts around the height they return, and Place
 * comes last because it reads the chest's scale and the grid's size.
 */
using System.Numerics;

namespace Kestrane.Game.Core.Player.Rewards.Screens;

/// <summary>
/// Places the parts of a <see cref="RewardPopup"/>: in a column, or with the chest beside its rewards in a wide window.
/// </summary>
sealed class RewardPopupLayout(RewardDisplay display, int count) : LayoutRule
{
    const float CounterRoom = 146;
    const float Margin = 24;
    const float WideWidth = 1500;

    public required Node Light { get; init; }

    public required Node Head { get; init; }

    public required Node? Chest { get; init; }

    public required Node Foot { get; init; }

    protected override void Arrange()
    {
        // One reward alone gets 1.9; none, two, or one beside a chest 1.3; three to nine 1.1; ten
        // or more 1.4. FitGrid treats this as the upper limit.
        display.Zoom = count switch { 1 when Chest is null => 1.9f, <= 2 => 1.3f, > 9 => 1.4f, _ => 1.1f };
        var height = Screen.IsLandscape ? ArrangeWide() : ArrangeTall();
        // Heads and feet differ in height, so the middle shifts to keep the whole column centred.
        // Upright it also sinks by (146 - 24) / 2 = 61 to clear the counters: head 266 and foot
        // 200 give -94.
        var middle = (Foot.Height - Head.Height - (Screen.IsLandscape ? 0 : CounterRoom - Margin)) / 2;
        Head.Position = new(0, middle + (height + Head.Height) / 2);
        Foot.Position = new(0, middle - (height + Foot.Height) / 2);
        Place(new(0, middle), height);
    }

    // Both return the height between the head and the foot.
    float ArrangeTall()
    {
        display.MaxRewardsPerRow = count == 4 ? 2 : 3;
        var room = Node.Height - CounterRoom - Margin - Head.Height - Foot.Height;
        var chest = ScaleChest(count > display.MaxRewardsPerRow ? 0.92f : 1.15f);
        FitGrid(Math.Min(Node.Width, Frame.MostWidth) - 2 * Margin, room - chest);
        return chest + display.Node.Height;
    }

    float ArrangeWide()
    {
        var mostInOneRow = Chest is null ? 5 : 4;
        // Too many for one row are split over two, the odd one in the first: five beside a chest
        // give 3 per row. Max keeps the limit at 1 when there are no rewards.
        display.MaxRewardsPerRow = Math.Max(1, count <= mostInOneRow ? count : (count + 1) / 2);
        var room = Node.Height - 2 * Margin - Head.Height - Foot.Height;
        var chest = ScaleChest(1.05f);
        FitGrid(Math.Min(Node.Width - 2 * Margin, WideWidth + chest / 2) - chest, room);
        return Math.Min(room, Math.Max(chest, display.Node.Height));
    }

    void Place(Vector2 middle, float height)
    {
        var (grid, chest) = (display.Node, Chest?.Height * Chest?.Scale.X ?? 0);
        // Each moves by half the other's size, so the pair stays centred: a chest of 400 and a
        // grid of 600 stand at -300 and 200.
        grid.Position = middle + (Screen.IsLandscape ? new Vector2(chest / 2, 0) : new(0, -chest / 2));
        Chest?.Position = middle + (Screen.IsLandscape ? new Vector2(-grid.Width / 2, 0) : new(0, (height - chest) / 2));
        Light.Position = middle;
    }

    /// <summary>Returns the room that it then takes.</summary>
    float ScaleChest(float scale)
    {
        Chest?.Scale = new(scale);
        return Chest?.Height * scale ?? 0;
    }

    void FitGrid(float width, float height)
    {
        // No rewards count as one cell, which avoids dividing by zero. Five rewards in three
        // columns need two rows. ColumnsFor has to return at least 1, or Clamp throws.
        var columns = Math.Clamp(count, 1, display.ColumnsFor(count));
        var whole = RewardDisplay.Cell * new Vector2(columns, MathF.Ceiling((float)Math.Max(1, count) / columns));
        display.Node.Size = whole * Math.Min(display.Zoom, Math.Min(width / whole.X, height / whole.Y));
    }
}
