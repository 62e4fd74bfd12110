/*
 * Tries one text at a time in boxes of different shapes, and shows input fields with their limits.
 * In Boxes, Next writes the same sample to every label and types it out once more in the last one.
 * In Writing, each field reports to a shared label.
 */
namespace Kestrane.Game.App.Gallery;

/// <summary>Texts that have to live with the room they get, and those that the player writes.</summary>
static class TextPages
{
    static readonly string[] texts =
    [
        "Play",
        "Find all words",
        "Find all the words that hide in these seven letters",
        "Finde alle Wörter, die sich in diesen Großbuchstaben verstecken, Geschwindigkeitsrekord inbegriffen",
        "इन सात अक्षरों में छिपे सभी शब्द खोजें और अगले स्तर पर जाएँ",
        "Win <sprite name=\"Icons/Coin\"> <b>480</b> and <color=#C2640C>a gift</color> <sprite name=\"Icons/Gift\">",
    ];

    [GalleryPage("Texts in boxes")]
    static void Boxes(Node page)
    {
        var shown = 0;
        var card = page.Card("", (960, 1000), Top(20));
        Label[] labels = [Box(Top(40), 880, 80), Box(Top(150), 880, 200), Box(Top(380), 420, 270), Box(Top(680), 420, 80)];
        var typed = card.Text("", Bottom(50), 50, width: 880, lines: 2);
        page.Button(Skin.Violet, "Next text", Bottom(40), Next);
        // Fills the boxes at the start. It has to wait until labels and typed are both set,
        // because Next uses them.
        Next();

        Label Box(Place place, float width, float height)
        {
            var box = card.Plate(Plates.Inset, place, (width, height)).Node;
            return box.Text("", Fill(10), 60);
        }

        void Next()
        {
            foreach (var label in labels.Append(typed))
                label.Text = texts[shown % texts.Length];
            shown++;
            // The count takes 1.5 whatever the length, so longer texts are typed faster.
            typed.Node.Count(0, typed.ReadableText.Length, 1.5, count => typed.VisibleCharacters = count).Ease(Ease.Linear);
        }
    }

    [GalleryPage("Writing")]
    static void Writing(Node page)
    {
        var card = page.Card("Your profile", (960, 900), Top(20));
        var said = card.Text("", Bottom(40), 40, width: 880);
        card.Field("Your name", Top(160), text => said.Text = $"Hello, {text}!").Limit = 16;
        // The test works on whole runes, so a letter made of two chars is judged as one.
        card.Field("A word", Top(310), text => said.Text = text).Accepts = System.Text.Rune.IsLetter;
        card.Field("What you like about words", Top(460), text => said.Text = $"{text.Length} characters", lines: 4);
    }
}
