using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Dormant.Ui.Dialogs;
using Kestrane.Game.Dormant.Ui.Motion;
using Kestrane.Game.Dormant.Ui.Toasts;

namespace Kestrane.Game.App.Gallery;

/// <summary>What opens above a screen, and how its parts come and go.</summary>
static class WindowPages
{
    [GalleryPage("Windows")]
    static void Windows(Node page)
    {
        var text = page.Text("", Top(20), 48, Palette.White);
        page.Button(Skin.Gold, "Open a window", Top(140), () => new BankWindow().Open(), 760);
        page.Button(Skin.Violet, "Open two at once", Top(380), () =>
        {
            new BankWindow().Open();
            new BankWindow().Open();
        }, 760);
        page.Button(Skin.Violet, "Three that take turns", Top(620), () =>
        {
            for (var i = 1; i <= 3; i++)
                Queue(new GiftWindow(i));
        }, 760);
        page.Button(Skin.Green, "One that wants an answer", Top(860), Ask, 760);

        void Ask()
        {
            var window = new QVWindow { CanDismissWithBackButton = false }.Open();
            var card = window.Card("Owls or foxes?", (860, 560));
            card.Text("Neither the back key nor a touch beside it closes this window.", Top(140), lines: 2);
            card.Button(Skin.Gold, "Owls", Bottom(60, right: -200), () => Answer("Owls"), 360);
            card.Button(Skin.Gold, "Foxes", Bottom(60, right: 200), () => Answer("Foxes"), 360);

            void Answer(string answer)
            {
                text.Text = answer;
                window.CloseWindow();
            }
        }
    }

    static void Queue(QVWindow window) => PopupQueue.Add(PopupTurn.Gift, () => window.Open());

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

        void Open(DialogShow show)
        {
            for (var i = 1; i <= 3; i++)
                dialogs.ShowOkDialog($"Number {i}", "The back key closes the uppermost dialog.", null, show);
        }
    }

    [GalleryPage("Toasts")]
    static void Toasts(Node page)
    {
        var text = page.Text("", Top(20), 48, Palette.White);
        var count = 0;
        Choice(Skin.Violet, "Short", 0, () => ToastController.Send("Available from level 4", 2));
        Choice(Skin.Violet, "Long", 1, () => ToastController.Send("Please find the words which match the required word length!"));
        Choice(Skin.Gold, "Achievement", 2, () => AchievementToastController.Send("A new animal for your collection!"));
        Choice(Skin.Gold, "Another one", 3, () => AchievementToastController.Send($"{++count} words in a row!", 1));
        AchievementToastController.OnClickListeners.Add(message => text.Text = message, text);

        void Choice(Skin skin, string name, int place, Action send) =>
            page.Button(skin, name, Bottom(240 - 220 * (place / 2), right: place % 2 * 480 - 240), send, 440);
    }

    [GalleryPage("Coming and going")]
    static void Entrances(Node page)
    {
        var stage = page.Part("Stage", Top(20), (960, 1200)).Add<TweenContainer>();
        string[] names = ["Up", "Down", "Scale", "From the left", "From the right", "Fade", "A curve"];
        for (var i = 0; i < names.Length; i++)
        {
            var tile = stage.Node.Tile($"{i + 1}", TopLeft(80 + 300 * (i % 3), 20 + 400 * (i / 3)), 200, gold: i % 2 == 1).Node;
            tile.Text(names[i], Bottom(-76), 44, Palette.White, width: 290);
            tile.Add<FadeGroup>();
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
        page.Button(Skin.Violet, "Go", Bottom(20, right: 240), () => stage.UndoTweens(), 440);
    }

    [GalleryPage("One by one")]
    static void Reveals(Node page)
    {
        var card = Node.Build("Rewards", page, card =>
        {
            card.Fill();
            var rewards = card.Card("Today's Rewards", (900, 760), Middle(up: 100));
            var claim = rewards.Button(Skin.Green, "Claim", Bottom(50), () => { });
            card.Add(new AutoAnimateSequence
            {
                AnimatedObjects =
                [
                    rewards.Picture("Icons/Coin", Middle(-260, 60), 220).Node,
                    rewards.Picture("Icons/Gem", Middle(0, 60), 220).Node,
                    rewards.Picture("Icons/Star", Middle(260, 60), 220).Node,
                    claim.Node,
                ],
                ConfirmButton = claim,
            });
        });
        page.Button(Skin.Gold, "Again", Bottom(20), () =>
        {
            card.Hide();
            card.Show();
        });
    }

    sealed class BankWindow : QVWindow
    {
        protected override bool AllowOnlyOneInstance => true;

        protected override void OnCreated()
        {
            var card = Card("Piggy bank", (860, 1120));
            card.Picture("Shop/Pig", Top(150), 320);
            card.Text("Everything in it is yours. The pig mends itself.", Top(490), lines: 2);
            card.Button(Skin.Gold, "Break it", Bottom(280), Break);
            card.Button(Skin.Violet, "Tell me more", Bottom(60), Explain);
        }

        static void Explain() =>
            new QVWindow().Open().Card("More", (700, 460))
                .Text("A coin falls into it with every level that you win.", Middle(), lines: 3);

        void Break()
        {
            CloseWindow();
            new GiftWindow(1).Open();
        }
    }

    sealed class GiftWindow(int number) : QVWindow
    {
        protected override float EndBGTransparency => 0.85f;

        protected override void OnCreated()
        {
            WindowRect.Shine(Middle(up: 200));
            WindowRect.Title($"Gift {number}", Middle(up: 560));
            WindowRect.Picture("Icons/Gift", Middle(up: 200), 420);
            WindowRect.Button(Skin.Green, "Thanks", Middle(up: -300), CloseWindow);
        }
    }
}
