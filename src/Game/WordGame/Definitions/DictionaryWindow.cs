/*
 * Shows one word at a time with its meanings from the bundled glossary. OnCreated builds the
 * labels and calls Turn(0) to fill them; the arrow buttons then call Turn with -1 or 1, and Turn
 * rewrites all labels from the current page.
 */
using System.Globalization;

namespace Kestrane.Game.WordGame.Definitions;

/// <summary>Tells what words mean, one to a page. It opens at the one that was found last.</summary>
sealed class DictionaryWindow(IReadOnlyList<string> words) : QVWindow
{
    static readonly PerGame<Dictionary<string, Meaning[]>> glossary = new(static () =>
        Json.Read<Dictionary<string, Meaning[]>>(Resources.Bundle.Text("Glossary")) ?? []);

    /// <summary>
    /// The list needs at least one word, since Turn takes a remainder by its count.
    /// </summary>
    int page = words.Count - 1;
    Label word = null!;
    Label meaning = null!;
    Label number = null!;

    protected override void OnCreated()
    {
        var card = Card("Dictionary", (900, 920));
        var sheet = card.Plate(Plates.Inset, Top(140), (800, 540)).Node;
        word = sheet.Heading("", Top(40), 100);
        meaning = sheet.Text("", at => at.Fill(left: 40, top: 180, right: 40, bottom: 30), 48, lines: 6);
        number = card.Text("", Bottom(84), 48, Palette.Ink.Fade(0.7f), width: 300);
        word.IsVerbatim = meaning.IsVerbatim = number.IsVerbatim = true;
        // Fills the labels without moving, so it has to follow their creation.
        Turn(0);
        if (words.Count == 1)
            return;
        card.RoundButton(Sign.Back, "Previous", Bottom(60, right: -240), () => Turn(-1), plate: Plates.Cross);
        card.RoundButton(Sign.Next, "Following", Bottom(60, right: 240), () => Turn(1), plate: Plates.Cross);
    }

    [GalleryPage("Dictionary")]
    static void Show(Node page) =>
        page.Button(Skin.Gold, "Dictionary", Top(100), () => new DictionaryWindow(["TEA", "THINK", "KNIGHT"]).Open());

    static string Describe(Meaning meaning) =>
        $"({CultureInfo.InvariantCulture.TextInfo.ToTitleCase(meaning.partOfSpeech)}) {meaning.text}";

    // Behind the last one comes the first.
    void Turn(int pages)
    {
        // Adding the count keeps the remainder from going negative: with three words, back from
        // page 0 gives (0 - 1 + 3) % 3 = 2, and on from page 2 gives 0.
        page = (page + pages + words.Count) % words.Count;
        word.Text = words[page];
        // Glossary keys are looked up in lower case; a word without an entry leaves the meaning
        // blank.
        meaning.Text = string.Join("\n\n", glossary.Value.GetValueOrDefault(words[page].ToLowerInvariant(), []).Select(Describe));
        number.Text = $"{page + 1} / {words.Count}";
        word.Node.PopIn();
    }

    sealed record Meaning(string partOfSpeech, string text);
}
