/*
 * Lays out two cards when the dialog is created: one holds the running TracedWord demo, the other
 * a row for each entry of the rules table above the button that closes the dialog.
 */
using Kestrane.Game.WordGame.ExtraWords;

namespace Kestrane.Game.WordGame.Tutorial;

/// <summary>Shows a word being traced, beside the three rules of the game.</summary>
[DialogSlot(DialogType.HowtoPlay)]
[DialogSlot(DialogType.HowtoPlay2026)]
sealed class HowToPlayDialog : Dialog
{
    const float RuleStep = 150;

    static readonly (string Picture, string Text)[] rules =
    [
        ("Icons/Hand", "Drag across the letters to spell a word."),
        ("Icons/Trophy", "Fill every row of the board to win."),
        (ExtraWordGift.Picture, "Other real words earn you coins."),
    ];

    protected override void OnCreated()
    {
        // The second card grows with the table: three rules give 3 * 150 + 190 = 640, which leaves
        // 20 between the last step and the 170 high button.
        var (demo, list) = PairCard("How to Play", (812, 780), (812, rules.Length * RuleStep + 190));
        demo.LandscapeView(MainController.Background, Fill()).Part("Trace", at => at.Fill(top: 20, bottom: 44)).Add<TracedWord>();
        foreach (var (place, (picture, text)) in rules.Index())
        {
            var rule = list.Plate(Plates.Inset, Top(place * RuleStep), (812, RuleStep - 14)).Node;
            rule.Picture(picture, Left(20), 104);
            var label = rule.Text(text, at => at.Fill(144, 6, 20, 6), 46, lines: 2);
            (label.Align, label.LineHeight) = (Align.Left, 1);
            // A text too wide for one line gets a right margin of 146 instead of 20, so it wraps
            // earlier and its second line holds more words.
            if (label.PreferredWidth > label.Node.Width)
                label.Node.Fill(144, 6, 146, 6); // Else the second line is often a single word.
        }
        list.Button(Skin.Gold, "Got it!", Bottom(), CloseWindow, height: 170);
    }
}
