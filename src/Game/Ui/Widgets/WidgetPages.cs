/*
 * Builds one gallery page on which the small widgets stand together, some wired to each other so
 * that their behaviour can be tried by hand.
 */
namespace Kestrane.Game.Ui.Widgets;

static class WidgetPages
{
    [GalleryPage("Small widgets")]
    static void Widgets(Node page)
    {
        var grid = page.Part("Grid", Top(160), (900, 160));
        // The five letters below make an odd count, so the second and fourth tiles shift by (150 +
        // 30) / 2 = 90; an even count would shift none.
        grid.Add(new QVGridLayoutGroup { ApplyOddOffset = true, CellSize = new(150), Spacing = new(30) });
        foreach (var letter in "WORDS")
            grid.Tile($"{letter}", Middle(), 150);

        var leader = page.Picture("Avatars/Fox", Top(420, right: -140), 200).Node;
        page.Picture("Avatars/Rabbit", Top(420, right: 140), 200).Node.Add(new FollowActiveState(leader));
        // Color 1 picks Skin.Gold from the row skins.
        var button = page.ResultButton(Top(660), "Hide and seek", 1, () => leader.ActiveSelf = !leader.ActiveSelf);
        button.OnClick.Add(button.Node.Add<ButtonCoolDown>().CoolDown);

        page.ResultLine(Top(860), ("Desktop only", Palette.White))
            .Add(new ShowOnlyTargetPlatform(showIOS: false, showAndroid: false));
        page.ResultLine(Top(980), ("Best", Palette.White), ("1,250", Skin.Gold.Top), hasCup: true);
        page.Add(new ProfilerBatBlock(page.Print("", at => at.Fill(left: 140, top: 1120))));
    }
}
