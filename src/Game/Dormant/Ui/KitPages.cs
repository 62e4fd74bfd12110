/*
 * Fills gallery pages on which dialogs, achievement toasts, entry animations and font styles can
 * be tried by hand. Each method marked as a gallery page gets a page node and adds texts, buttons
 * or tiles to it. What follows runs through button callbacks, which capture locals such as the
 * dialog controller, the result text or the counter. The class has no fields, so the pages share
 * nothing through it.
 */
using Kestrane.Game.Dormant.Ui.Dialogs;
using Kestrane.Game.Dormant.Ui.Motion;
using Kestrane.Game.Dormant.Ui.Toasts;
using Kestrane.Game.Dormant.Ui.Windows;
using Kestrane.Game.Dormant.Ui.Writing;

namespace Kestrane.Game.Dormant.Ui;

/// <summary>The gallery's pages for messages, entrances and styles of texts that no screen uses.</summary>
static class KitPages
{
    [GalleryPage("Dialogs")]
    static void Dialogs(Node page)
    {
        var dialogs = page.Add<DialogController>();
        var text = page.Text("", Top(20), 48, Palette.White);
        page.Button(Skin.Gold, "How to Play", Top(140), () => dialogs.ShowDialog(DialogType.HowtoPlay), 760);
        page.Button(Skin.Violet, "Each in place of the last", Top(380), () => Open(DialogShow.REPLACE_CURRENT), 760);
        page.Button(Skin.Violet, "Each makes way for the next", Top(620), () => Open(DialogShow.STACK), 760);
        page.Button(Skin.Violet, "Each over the last", Top(860), () => Open(DialogShow.OVER_CURRENT), 760);
        page.Button(Skin.Green, "A question", Top(1100), () => dialogs.ShowYesNoDialog(
            "Owls or foxes?", "Do you like owls better than foxes?",
            () => text.Text = "Owls", () => text.Text = "Foxes", DialogShow.STACK), 760);
        page.Button(Skin.Violet, "Choose a day", Top(1340, right: -240), () => NativeDialog.OpenDatePicker(2026, 12, 31, null), 440);
        page.Button(Skin.Violet, "Choose a time", Top(1340, right: 240), () => NativeDialog.OpenTimePicker(null), 440);

        // Requests three dialogs in a row without waiting for an answer, so that the show mode
        // alone decides how they meet.
        void Open(DialogShow show)
        {
            for (var i = 1; i <= 3; i++)
                dialogs.ShowOkDialog($"Number {i}", "The back key closes the uppermost dialog.", null, show);
        }
    }

    [GalleryPage("Achievement toasts")]
    static void Achievements(Node page)
    {
        var text = page.Text("", Top(20), 48, Palette.White);
        // Lives as long as the callback that captures it. It is raised before use, so the first
        // toast counts 1.
        var count = 0;
        page.Button(Skin.Gold, "Achievement", Bottom(20, right: -240),
            () => AchievementToastController.Send("A new animal for your collection!"), 440);
        page.Button(Skin.Gold, "Another one", Bottom(20, right: 240),
            () => AchievementToastController.Send($"{++count} words in a row!", 1), 440);
        AchievementToastController.OnClickListeners.Add(message => text.Text = message, text);
    }

    [GalleryPage("Coming and going")]
    static void Entrances(Node page)
    {
        var stage = page.Part("Stage", Top(20), (960, 1200)).Add<TweenContainer>();
        // The index is cast to AnimType, so this order must match the enum's.
        string[] names = ["Up", "Down", "Scale", "From the left", "From the right", "Fade", "A curve"];
        for (var i = 0; i < names.Length; i++)
        {
            // Three tiles to a row: i = 4 falls in column 1 of row 1, at (380, 420).
            var tile = stage.Node.Tile($"{i + 1}", TopLeft(80 + 300 * (i % 3), 20 + 400 * (i / 3)), 200, gold: i % 2 == 1).Node;
            tile.Text(names[i], Bottom(-76), 44, Palette.White, width: 290);
            // Must come before the tween, which looks for its fade group just once, on
            // initializing; without one, these tiles would not fade.
            tile.Add<FadeGroup>();
            // Starts are staggered by 0.05 seconds, up to 0.3 for the last tile, the only one that
            // uses the elastic curve.
            tile.Add(new UITween
            {
                AnimType = (AnimType)i,
                ScaleAnimCurve = Ease.OutElastic,
                UseCanvasGroup = true,
                DelayAnim = true,
                DelayTime = i * 0.05f,
            });
        }
        page.Button(Skin.Green, "Come", Bottom(20, right: -240), () => stage.PlayTweens(), 440);
        // Tiles leave together, as the container suspends their delays; a second press without a
        // new entrance moves nothing.
        page.Button(Skin.Violet, "Go", Bottom(20, right: 240), () => stage.UndoTweens(), 440);
    }

    [GalleryPage("Font styles")]
    static void Styles(Node page)
    {
        var names = FontConsistenator.Instance.GetStyleNames();
        // Grows by 190 per style, the row spacing below: three styles give 830, with the last row
        // at 550.
        var card = page.Card("Font styles", (960, 260 + names.Length * 190), Top(20));
        foreach (var (row, name) in names.Index())
            card.Text(name, Top(170 + row * 190), 60, width: 840).Node.Add(new FontStyleApplier { StyleName = name });
    }
}
