/*
 * Builds a gallery page that shows the small widgets at work: a staggered grid, a picture that
 * follows another's active state, a button with a cool-down, and result lines.
 */
using Kestrane.Game.Dormant.Ui.Motion;

namespace Kestrane.Game.Dormant.Ui.Widgets;

static class WidgetPages
{
    [GalleryPage("Small widgets")]
    static void Widgets(Node page)
    {
        var grid = page.Part("Grid", Top(160), (900, 160));
        // Five letters are an odd number, so the offset applies: O and D, at indices 1 and 3, move
        // by (150 + 30) / 2 = 90.
        grid.Add(new QVGridLayoutGroup { ApplyOddOffset = true, CellSize = new(150), Spacing = new(30) });
        foreach (var letter in "WORDS")
            grid.Tile($"{letter}", Middle(), 150);

        var leader = page.Picture("Avatars/Fox", Top(420, right: -140), 200).Node;
        page.Picture("Avatars/Rabbit", Top(420, right: 140), 200).Node.Add(new FollowActiveState(leader));
        var cells = page.Part("Cells", Top(420, right: 400), (200, 200));
        cells.Add(new GridLayout { CellSize = new(60), Spacing = new(10) });
        for (var cell = 1; cell <= 9; cell++)
            cells.Tile($"{cell}", Middle(), 60);
        cells.Add<AutoAnimateGridLayout>();
        // Toggles only the fox; the rabbit follows in the manager's late update.
        var button = new ResultButtonData("Hide and seek", 1, () => leader.ActiveSelf = !leader.ActiveSelf).Show(page, Top(660));
        // Runs on each click besides the callback, and blocks the button for half a second.
        button.OnClick.Add(button.Node.Add<ButtonCoolDown>().CoolDown);

        // Both phone systems are switched off, so the line stays active only elsewhere.
        new ResultTextLineData("Desktop only", Palette.White).Show(page, Top(860))
            .Add(new ShowOnlyTargetPlatform(showIOS: false, showAndroid: false));
        new ResultTextLineData("Best", Palette.White, IsImageMark: true, "1,250", Skin.Gold.Top).Show(page, Top(980));
        page.Add(new ProfilerBatBlock(page.Print("", at => at.Fill(left: 140, top: 1120))));
    }
}
