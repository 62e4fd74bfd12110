/*
 * Builds the swipeable screen of worlds, whose pages begin as bare nodes and get their cards only
 * once the view is on or beside them. OnCreated makes the nodes inside the pager, OnStart lays
 * them out and moves to the unlocked world, and OnLateUpdate then has FillPage build the cards. A
 * page's child count is the only record of whether it is filled, so anything else added to a bare
 * page would keep its card from being built.
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Play.Progress;

namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>The worlds, a page each; it opens at the one that the player has reached.</summary>
sealed class WorldController : BaseController<WorldController>
{
    SnapScrollRect snapScroll = null!;

    public static void Build(Node root) => new Node("Worlds", root).Add<WorldController>();

    protected override void OnCreated()
    {
        base.OnCreated();
        var page = MapScreen.Build(this, "Worlds", back: () => CUtils.LoadScene(SceneIndex.Menu));
        var pager = new SnapScrollRect { ScaleItem = new(ScaleNormal: 0.83f, ScaleTo: 1) };
        snapScroll = page.Pager(pager, at => at.Fill(top: 180, bottom: 160));
        for (var world = 0; world < Worlds.Count; world++)
            snapScroll.View.Content.Part($"World {world + 1}", Middle());
        page.Dots(snapScroll, Bottom(70), 520);
        page.Arrows(snapScroll, Bottom(40, right: -350), Bottom(40, right: 350));
    }

    protected override void OnStart()
    {
        base.OnStart();
        snapScroll.ArrangePages();
        snapScroll.SetPage(Worlds.Unlocked);
    }

    // Ten landscapes at once would stall the opening, so pages are filled as they come near, one per frame.
    protected override void OnLateUpdate()
    {
        var (pages, nearest) = (snapScroll.View.Content.Children, snapScroll.GetNearestPage());
        // The page in view goes first, so that a blank one is seen as briefly as possible; its
        // neighbours follow in later frames.
        foreach (var world in (ReadOnlySpan<int>)[nearest, nearest + 1, nearest - 1])
        {
            // On the first world nearest - 1 is -1, and on the last nearest + 1 equals the page
            // count.
            if (world < 0 || world >= pages.Count || pages[world].Children.Count > 0)
                continue;
            FillPage(pages[world], world);
            return;
        }
    }

    static void FillPage(Node page, int world)
    {
        var (first, count) = Worlds.LevelsOf(world);
        // With ten levels to a world and level 23 unlocked, world 1 gives 13, cut to 10; world 2
        // gives 3; world 3 gives -7, raised to 0.
        var won = Math.Clamp(Prefs.UnlockedLevel - first, 0, count);
        var card = page.Framed(CardLook.Paper.Panel, Middle()).Node
            .Turns(Middle().Sized(860, 1240), Middle().Sized(1400, 660));
        var view = card.LandscapeView(Worlds.LandscapeOf(world), Middle())
            .Turns(Top(30).Sized(800, 674), Left(30).Sized(674, 600));
        view.Title(Background.Numbered(Worlds.LandscapeOf(world))!.Title, Top(30), 84);
        var facts = card.Part("Facts", Middle(), (660, 500)).Turns(Bottom(20), Right(20));
        facts.Heading($"World {world + 1}", Top(10), 96);
        facts.ProgressBar(Top(160), 560, (float)won / count, $"{won} / {count}", onCard: true);
        var button = facts.Button(Skin.Gold, "Levels", Bottom(30), () => SelectLevelController.Open(first), 560, 170);
        button.Interactable = world <= Worlds.Unlocked;
        if (!button.Interactable)
            view.Picture("Icons/Lock", Middle(), 240);
    }
}
