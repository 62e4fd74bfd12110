using System.Reflection;
using Kestrane.Game.Dormant.Ui.Windows;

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
        page.Button(Skin.Violet, "Choose a day", Top(580), () => NativeDialog.OpenDatePicker(2026, 12, 31, null));
        page.Button(Skin.Violet, "Choose a time", Top(780), () => NativeDialog.OpenTimePicker(null));
        var list = page.List(at => at.Fill(left: 60, top: 1000, right: 60));
        foreach (var popup in typeof(Popups).GetMethods(BindingFlags.Static | BindingFlags.Public))
        {
            object[] answers = [.. popup.GetParameters().Select(_ => nothing)];
            list.Content.Button(Skin.Violet, popup.Name, Middle(), () => popup.Invoke(null, answers), height: 130);
        }
    }
}
