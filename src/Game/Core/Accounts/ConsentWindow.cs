/*
 * Lets the player allow two uses of their data, one, or none, and stores the answer with
 * ConsentService. The switches change only the choice held in this window, through Choose, which
 * also keeps the gold button's label in step. Nothing is stored until one of the two buttons calls
 * Answer, which then closes the window.
 */
using Kestrane.Services;

namespace Kestrane.Game.Core.Accounts;

/// <summary>Asks the player what may happen to their data. It stays until it is answered, whatever goes on below.</summary>
sealed class ConsentWindow : QVWindow
{
    Allowed chosen;
    PushButton allow = null!;

    /// <param name="before">The answer that the player has come to change; they may then also leave without a new one.</param>
    public ConsentWindow(Allowed? before = null) =>
        (chosen, CanDismissWithBackButton) = (before ?? Allowed.Nothing, before is not null);

    /// <summary>
    /// True for exactly one of the two. Both the label and the press of the gold button depend on
    /// it: with only Improvement on, it reads "Allow only this" and stores that; with both or
    /// neither on, it reads "Allow both" and stores Everything.
    /// </summary>
    bool IsOneChosen => chosen is Allowed.Improvement or Allowed.PersonalAds;

    protected override void OnCreated()
    {
        Node.Persist();
        var card = Card("Your data, your choice", (960, 1100));
        card.Text("Kestrane plays the same whatever you answer. What do you allow?", Top(130), 42, lines: 2);
        Row(270, Allowed.Improvement, "Icons/Chart", "Help us improve", "We see which levels are too hard or too easy.");
        Row(480, Allowed.PersonalAds, "Icons/Megaphone", "Show ads that suit you", "Ads are chosen by your interests.");
        allow = card.Button(Skin.Gold, "Allow both", Top(730), () => Answer(IsOneChosen ? chosen : Allowed.Everything), 820, 150);
        card.Button(Skin.Violet, "Allow nothing", Top(900), () => Answer(Allowed.Nothing), 820, 150);
        // Gives the label its first text to suit an earlier answer. It must follow the creation of
        // the button, which Choose writes to.
        Choose(chosen);

        void Row(float top, Allowed what, string picture, string title, string note)
        {
            var row = card.Plate(Plates.Inset, Top(top), (860, 190)).Node;
            row.Picture(picture, Left(26), 110);
            row.Text(title, TopLeft(160, 24), 46, width: 520).Align = Align.Left;
            row.Text(note, TopLeft(160, 86), 36, Palette.Ink.Fade(0.75f), width: 520, lines: 2).Align = Align.Left;
            row.Switch(title, Right(16), chosen.HasFlag(what), on => Choose(on ? chosen | what : chosen & ~what));
        }
    }

    void Choose(Allowed allowed)
    {
        chosen = allowed;
        allow.Label.Text = IsOneChosen ? "Allow only this" : "Allow both";
    }

    void Answer(Allowed allowed)
    {
        ConsentService.Store(allowed);
        CloseWindow();
    }
}
