using Kestrane.Services;

namespace Kestrane.Game.Core.Accounts;

/// <summary>Asks the player what may happen to their data. It stays until it is answered, whatever goes on below.</summary>
sealed class ConsentWindow : QVWindow
{
    Allowed chosen;

    public ConsentWindow() => CanDismissWithBackButton = false;

    protected override void OnCreated()
    {
        Node.Persist();
        var card = Card("Your data, your choice", (960, 1240));
        card.Text("Kestrane plays the same whatever you answer. What may we do?", Top(130), 42, lines: 2);
        Row(270, Allowed.Improvement, "Icons/Chart", "Make better levels", "We see which levels are too hard or too easy.");
        Row(480, Allowed.PersonalAds, "Icons/Megaphone", "Show ads that suit you", "If not, you see just as many, only others.");
        card.Button(Skin.Violet, "Only what I switched on", Top(730), () => Answer(chosen), 820, 140);
        card.Button(Skin.Violet, "All of it", Top(890), () => Answer(Allowed.Everything), 820, 140);
        card.Button(Skin.Violet, "Nothing", Top(1050), () => Answer(Allowed.Nothing), 820, 140);

        void Row(float top, Allowed what, string picture, string title, string note)
        {
            var row = card.Plate(Plates.Inset, Top(top), (860, 190)).Node;
            row.Picture(picture, Left(26), 110);
            row.Text(title, TopLeft(160, 24), 46, width: 520).Align = Align.Left;
            row.Text(note, TopLeft(160, 86), 36, Palette.Ink.Fade(0.75f), width: 520, lines: 2).Align = Align.Left;
            row.Switch(title, Right(16), isOn: false, on => chosen = on ? chosen | what : chosen & ~what);
        }
    }

    void Answer(Allowed allowed)
    {
        ConsentService.Store(allowed);
        CloseWindow();
    }
}
