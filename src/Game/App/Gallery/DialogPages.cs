/*
 * Builds a page with one button for each dialog type that the page's own DialogController has, and
 * one more that opens the rating popup through ExperimentHelper.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.App.Gallery;

/// <summary>The word game's dialogs, whoever opens them there.</summary>
static class DialogPages
{
    [GalleryPage("Dialogs by type", NeedsGame = true)]
    static void AllDialogs(Node page)
    {
        var dialogs = page.Add<DialogController>();
        var list = page.Grid(Fill(20), (480, 110)).Content;
        list.Button(Skin.Gold, "Stars", Middle(), () => ExperimentHelper.TryOpen(Destination.RatePopup));
        foreach (var type in Enum.GetValues<DialogType>().Where(dialogs.HasDialog))
            list.Button(Skin.Violet, SoundPages.InWords($"{type}"), Middle(), () => Show(type));

        void Show(DialogType type)
        {
            var dialog = dialogs.GetDialog(type)!;
            // An empty title is the only trigger, and the message is then replaced with it. A
            // dialog that brings its own title keeps both.
            if (dialog.Title.Length == 0)
                (dialog.Title, dialog.Message) = ("Owls or foxes?", "What it says comes from those who open it.");
            dialogs.ShowDialog(dialog, DialogShow.STACK);
        }
    }
}
