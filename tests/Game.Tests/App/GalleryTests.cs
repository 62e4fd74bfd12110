/*
 * Shows each gallery page in each window size and checks for errors, for texts that are tight or
 * overlap, and for buttons out of reach.
 */
using Kestrane.Game.App;
using Kestrane.Game.App.Gallery;

namespace Kestrane.Game.Tests.App;

public class GalleryTests
{
    public static TheoryData<string> Pages => [.. GalleryScene.Pages];

    [Theory]
    [MemberData(nameof(Pages))]
    public void A_page_works_in_any_window(string page)
    {
        using var stage = Stage.Start(() => GameStart.Open(GalleryScene.Name));
        foreach (var (width, height) in Reading.Windows)
        {
            stage.Resize(width, height);
            Find.First<GalleryScene>()!.Show(page);
            stage.Seconds(1).Draw().Dispose();

            Assert.Empty(stage.Errors);
            Assert.Empty(TextReport.Tight().Concat(TextReport.Overlapping()));
            Assert.Empty(Find.All<Button>().Where(button => !IsReachable(button.Node)).Select(button => button.Node.Name));
        }
    }

    /// <summary>
    /// A button of 120 by 80 fails on its own but passes inside a scroll view, where only being in
    /// sight counts.
    /// </summary>
    static bool IsReachable(Node node) =>
        node.IsInSight && (node is { Width: >= 96, Height: >= 96 } || node.GetAbove<ScrollView>() is not null);
}
