/*
 * Builds a plate with a number entry and a button that starts the level typed there, and a second
 * button that folds the plate away. The entry keeps its number in a field, which is copied to the
 * game state just before the scene loads. Both the plate and the node itself begin hidden.
 */
using Kestrane.Game.Core.Classic;
using Kestrane.Game.Core.Play.Progress;

namespace Kestrane.Game.App.DevTools;

/// <summary>A panel that opens any level, whatever the player has reached. It hides itself until a test scene shows it.</summary>
public sealed class ApiGameTest : Component
{
    int level = 1;
    Node panel = null!;
    Label toggle = null!;

    protected override void OnCreated()
    {
        panel = Node.Plate(SheetParts.Ground, Bottom(160), (900, 340)).Node;
        panel.Print("Level number:", at => at.Fill(40, 40, 500, 190));
        var entry = panel.Plate(SheetParts.Hole, TopRight(40, 40), (400, 110)).Node.Entry("Level number", Fill(16));
        entry.Limit = 10;
        entry.Text = $"{level}";
        // Text that is no whole number, an empty entry included, becomes level 0, while "12"
        // becomes 12.
        entry.OnChanged.Add(text => level = int.TryParse(text, out var number) ? number : 0);
        panel.Button(Skin.Violet, "Go to level", Bottom(30), GoToLevel, height: 130).Label.IsVerbatim = true;
        panel.Hide();

        toggle = Node.Button(Skin.Violet, "Show API tests", Bottom(10), Toggle, height: 130).Label;
        toggle.IsVerbatim = true;
        Node.Hide();
    }

    void Toggle()
    {
        panel.ActiveSelf = !panel.ActiveSelf;
        toggle.Text = panel.ActiveSelf ? "Hide API tests" : "Show API tests";
    }

    void GoToLevel()
    {
        GameState.CurrentLevel = level;
        CUtils.LoadScene(2, useScreenFader: true);
    }
}
