/*
 * Lists the landscapes in a grid, each a live view with a hidden gold rim and check mark on top. A
 * click hands the number to MainController, which stores and shows it, and then moves the mark.
 * The dialog stays open, so several can be tried in turn.
 */
namespace Kestrane.Game.WordGame.Menu;

/// <summary>Lets the player choose the landscape behind the game, which changes at once.</summary>
[DialogSlot(DialogType.SelectBG)]
sealed class SelectBackgroundDialog : Dialog
{
    readonly List<Node> marks = [];

    protected override float EndBGTransparency => 0.25f;

    protected override void OnCreated()
    {
        var card = Card("Background", (900, 1500), (1740, 830));
        var list = card.Grid(at => at.Fill(left: 44, top: 125, right: 44, bottom: 40), (394, 310)).Content;
        // Landscapes are numbered from 1, and marks are added in that order, so number 3 has its
        // mark at place 2.
        for (var index = 1; index <= Background.Names.Count; index++)
            Add(list, index);
    }

    void Add(Node list, int index)
    {
        var view = list.Part($"Background {index}", Middle());
        var look = view.Part("Look", Fill());
        var face = look.LandscapeView(index, Fill());
        face.Title(Background.Numbered(index)!.Title, Top(14), 46).MinSize = 36;
        Buttons.Pressable(view, look, () => OnBackgroundClick(index));
        var mark = look.Plate(Plate.Flat(Palette.White.Fade(0)) with { Corner = 34, Rim = Skin.Gold.Top, RimWidth = 12 }, Fill());
        // The mark covers the whole tile and would otherwise take the touches meant for the button
        // below.
        mark.CatchesTouches = false;
        mark.Node.Plate(Plate.Round(Skin.Green), BottomRight(22, 22), (84, 84)).Node.Sign(Sign.Check, Middle(), 72);
        mark.Node.ActiveSelf = index == MainController.Background;
        marks.Add(mark.Node);
    }

    void OnBackgroundClick(int index)
    {
        MainController.Instance.OnBGUpdate(index);
        Sound.Play(Sound.Others.LetterSelectD);
        foreach (var (place, mark) in marks.Index())
            mark.ActiveSelf = place == index - 1;
        // The marks must be switched first, so that the one that pops in is already active.
        marks[index - 1].PopIn();
        marks[index - 1].Sparks(10, 220);
    }
}
