/*
 * Embeds a web view in a rectangle of the canvas and checks the events it raises and the bounds it
 * reports.
 */
using Kestrane.Game.Dormant.Core.Online.Pages;

namespace Kestrane.Game.Tests.Dormant.Core.Online;

public class PageTests
{
    [Fact]
    public void An_embedded_page_stays_in_its_rectangle_and_reports_what_it_cannot_show()
    {
        using var stage = WordStage.Start(level: 3).Expect("There is no 'Pages/Nothing'");
        var area = Scenes.Active.Root.Canvas("Web", Layers.Windows).Part("Area", at => at.Fill(-100, -200, 100, 400));
        var web = area.Add(new QVWebEmbeddable());
        List<string> told = [];
        web.Events.OnWebViewLoaded.Add(url => told.Add($"loaded {url}"));
        web.Events.OnWebViewHttpErr.Add(url => told.Add($"missing {url}"));

        // Both pages are asked for before any time runs; each must still be answered, in the order
        // of the calls.
        web.NavigateTo("Pages/Privacy");
        web.NavigateTo("Pages/Nothing");
        stage.UntilSeen("Privacy");

        Assert.Equal(["loaded Pages/Privacy", "missing Pages/Nothing"], told);
        Assert.Equal((-50, 50, 0, 200), web.GetAllowedBounds());
    }
}
