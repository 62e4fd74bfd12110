/*
 * Shows a level title beside the language choice, and lists the public static methods of Popups by
 * reflection, so that a new popup gets its button without a change here.
 */
using System.Reflection;

namespace Kestrane.Game.App.Gallery;

/// <summary>What the game says in every language.</summary>
static class LanguagePages
{
    static readonly Action nothing = () => { };

    [GalleryPage("Languages")]
    static void Languages(Node page)
    {
        var level = 7;
        var said = page.Title($"Level {level}", Top(20), 110);
        page.Button(Skin.Gold, "Language", Top(180), () => new LanguageSelection().Open());
        page.Button(Skin.Green, "Next level", Top(380), () => said.Text = $"Level {++level:N0}");
        var list = page.List(at => at.Fill(left: 60, top: 600, right: 60));
        foreach (var popup in typeof(Popups).GetMethods(BindingFlags.Static | BindingFlags.Public))
        {
            // Invoke needs one argument per parameter. The same empty action fills them all, so
            // each parameter must accept an Action.
            object[] answers = [.. popup.GetParameters().Select(_ => nothing)];
            list.Content.Button(Skin.Violet, popup.Name, Middle(), () => popup.Invoke(null, answers), height: 130);
        }
    }
}
