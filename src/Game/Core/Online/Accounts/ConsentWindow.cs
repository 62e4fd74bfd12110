/*
 * Offers two switches and two answer buttons, and stores the result through ConsentService. The
 * constructor argument decides the form: without an earlier answer it is a welcome with mascot and
 * landscape that the back button cannot close, with one it is a plain card that starts from that
 * answer. Switches only change the choice held here, through Choose; nothing is stored until a
 * button calls Answer, which then closes the window.
 */
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Ui.Mascots;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Core.Online.Accounts;

/// <summary>
/// Asks the player what may be done with their data. At the first start it fills the window and welcomes them, and stays until it
/// is answered while the start goes on below.
/// </summary>
sealed class ConsentWindow : QVWindow
{
    const string Title = "Your data, your choice";

    static readonly (float Width, float Height) cardSize = (980, 1010);

    readonly bool isWelcome;
    Allowed chosen;
    PushButton allow = null!;
    Mascot? mascot;

    /// <param name="before">The answer that the player has come to change; they may then also leave without a new one.</param>
    public ConsentWindow(Allowed? before = null) =>
        (chosen, isWelcome, CanDismissWithBackButton) = (before ?? Allowed.Nothing, before is null, before is not null);

    protected override float EndBGTransparency => isWelcome ? 0 : base.EndBGTransparency;

    protected override double WinSeqOpenLength => isWelcome ? 0.4 : base.WinSeqOpenLength;

    protected override float StartScale => isWelcome ? 0.95f : base.StartScale;

    /// <summary>
    /// Compares the whole value, so it is false for Nothing as well as for both flags together. In
    /// either case the green button reads "Allow both" and answers Everything.
    /// </summary>
    bool IsOneChosen => chosen is Allowed.Improvement or Allowed.PersonalAds;

    protected override void OnCreated()
    {
        // The start goes on below, so the window must outlive a change of scene.
        Node.Persist();
        // Both forms yield a card of the same size, so the fixed offsets below fit either.
        var card = isWelcome ? BuildWelcome() : Card(Title, cardSize);
        card.Text("The game stays the same whatever you choose. What do you allow?", Top(116), 42, lines: 2);
        AddChoice(card, Top(250), Allowed.Improvement, "Icons/Pencil", "Help us improve",
            "Notes on how you play are kept on this device.");
        AddChoice(card, Top(460), Allowed.PersonalAds, "Icons/Megaphone", "Show ads that suit you",
            "For now, everybody sees the same ads.");
        AddAnswer(card, Skin.Violet, -226, () => Allowed.Nothing).Label.Text = "Allow nothing";
        // Nobody consents by a hasty tap or a blind key.
        allow = AddAnswer(card, Skin.Green, 226, () => IsOneChosen ? chosen : Allowed.Everything).Guard();
        AddPolicyLink(card.Part("Privacy Policy", Bottom(32), (600, 100)));
        // Must follow the creation of the allow button, whose label Choose writes; the field is
        // null until then.
        Choose(chosen);
    }

    static void AddPolicyLink(Node link)
    {
        var look = link.Plate(Plates.Inset with { Corner = 0.5f }, Middle(), (520, 76)).Node;
        look.Picture("Icons/Shield", Left(24), 52);
        look.Text("Privacy Policy", at => at.Fill(left: 80, right: 30), 38);
        Buttons.Pressable(link, look, static () =>
        {
            QVWeb.NavigateTo(Settings.Current.PrivacyPage);
            Find.First<PageWindow>()?.Node.Persist(); // The first scene may take over while the player reads.
        });
    }

    Node BuildWelcome()
    {
        TurnWithWindow();
        Node.Landscape().Node.SendToBack();
        var greeting = WindowRect.Part("Greeting", Middle(), (980, 720));
        greeting.Logo(Top(20));
        mascot = Mascot.Build(greeting, Mood.Hello, Bottom(-8, right: -220), 430);
        var bubble = greeting.Part("Bubble", Bottom(140, right: 230), (430, 160));
        bubble.Decorate(new SpeechBubble());
        bubble.Heading("Welcome!", at => at.Fill(left: 24, right: 24, bottom: 10), 76).MinSize = 50;
        bubble.PopIn(0.3);
        // Higher than the card by the ribbon's rise. The card sits at the bottom, which leaves
        // that space above it for the ribbon when PairLayout arranges the two parts.
        var block = WindowRect.Part("Question", Middle(), (cardSize.Width, cardSize.Height + Parts.RibbonRise));
        WindowRect.Add(new PairLayout(greeting, block, gap: 10, margin: 36));
        return block.Card(Title, cardSize, Bottom());
    }

    void AddChoice(Node card, Place place, Allowed what, string picture, string title, string note)
    {
        var row = card.Plate(Plates.Inset, place, (884, 190)).Node;
        row.Plate(Plates.Knob, Left(20), (140, 140)).Node.Picture(picture, Middle(up: 2), 96);
        row.Text(title, TopLeft(180, 22), 46, width: 520).Align = Align.Left;
        row.Text(note, TopLeft(180, 82), 36, Palette.Ink.Fade(0.8f), width: 520, lines: 2).Align = Align.UpperLeft;
        row.Switch(title, Right(16), chosen.HasFlag(what), isOn =>
        {
            // Sets or clears one flag and leaves the other: with Improvement on, switching
            // PersonalAds on gives both, and switching Improvement off afterwards leaves
            // PersonalAds.
            Choose(isOn ? chosen | what : chosen & ~what);
            mascot?.React(Mood.Hello);
        });
    }

    /// <summary>
    /// Takes the answer as a function, evaluated at the press, because the switches may change the
    /// choice after the button is built.
    /// </summary>
    PushButton AddAnswer(Node card, Skin skin, float right, Func<Allowed> answer)
    {
        var button = card.Button(skin, "", Top(690, right: right), () => Answer(answer()), 432, 160);
        button.Label.FontSize = 54;
        return button;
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
