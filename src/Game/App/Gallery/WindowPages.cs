/*
 * Builds three gallery pages for trying out windows, toasts and parts that appear one by one. The
 * page methods put buttons on the node they receive, and the handlers do the rest. Windows open at
 * once through Open or in turn through Queue, which hands them to PopupQueue. BankWindow and
 * GiftWindow fill themselves in OnCreated, while a bare QVWindow gets its card from whoever opened
 * it. Breaking the bank closes it and opens a gift directly, without the queue.
 */
using Kestrane.Game.Core.Hooks;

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
            // Two separate objects are made and opened; BankWindow turns on AllowOnlyOneInstance,
            // and this button shows what that does to the second.
            new BankWindow().Open();
            new BankWindow().Open();
        }, 760);
        page.Button(Skin.Violet, "Three that take turns", Top(620), () =>
        {
            // The number goes into the window right here, so the three keep 1, 2 and 3 whenever
            // they open.
            for (var i = 1; i <= 3; i++)
                Queue(new GiftWindow(i));
        }, 760);
        page.Button(Skin.Green, "One that wants an answer", Top(860), Ask, 760);

        void Ask()
        {
            // The property is set before Open. Both buttons below run Answer, which shows the word
            // on the page and then closes the window.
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

    /// <summary>
    /// Only the opening waits: the window object exists already, and the queue gets an action that
    /// opens it.
    /// </summary>
    static void Queue(QVWindow window) => PopupQueue.Add(PopupTurn.Gift, () => window.Open());

    [GalleryPage("Toasts")]
    static void Toasts(Node page)
    {
        page.Button(Skin.Violet, "Short", Bottom(20, right: -240), () => ToastController.Send("Available from level 4", 2), 440);
        page.Button(Skin.Violet, "Long", Bottom(20, right: 240),
            () => ToastController.Send("Please find the words which match the required word length!"), 440);
    }

    [GalleryPage("One by one")]
    static void Reveals(Node page)
    {
        var card = Node.Build("Rewards", page, card =>
        {
            card.Fill();
            var rewards = card.Card("Today's Rewards", (900, 760), Middle(up: 100));
            var claim = rewards.Button(Skin.Green, "Claim", Bottom(50), () => { });
            // The parts are listed from left to right with the button last. The sequence also gets
            // claim as its ConfirmButton, so the button must be made first.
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
            // The card is already shown when this is pressed, so it has to be hidden before Show
            // can bring it in again.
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

        /// <summary>
        /// The bank window stays open meanwhile. No class is needed for this one, because Open
        /// returns the window and the card is put on that.
        /// </summary>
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
