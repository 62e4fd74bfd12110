namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>Lists every word of a won level, with the same ways out as the screen below.</summary>
sealed class FoundWordsPopUp(
    IReadOnlyList<string> answers, IReadOnlyList<string> extras, Action next, WinButtonBuilders.AdOffer? ad) : QVWindow
{
    const float ListWidth = 840;
    const int LettersInRow = 28;
    const float FootHeight = 276;

    protected override void OnCreated()
    {
        var rows = RowsOf(answers) + (extras.Count > 0 ? RowsOf(extras) + 1 : 0);
        var foot = FootHeight + (ad is null ? 0 : 170);
        var card = Card("Found Words", (960, 164 + foot + Math.Clamp(rows, 2, 8) * WordChips.RowHeight), look: CardLook.Violet);
        var list = card.Plate(Plates.Inset, at => at.Fill(40, 126, 40, foot)).Node.List(Fill(20), spacing: 10).Content;
        WordChips.Fill(list.Part("Answers", Top(), (ListWidth, 0)), answers, []);
        if (extras.Count > 0)
        {
            list.Heading("Extra Words", Top(), 50);
            WordChips.Fill(list.Part("Extras", Top(), (ListWidth, 0)), [], extras);
        }
        card.NextButton(Bottom(52), CloseWindow + next);
        if (ad is not null)
            card.AdButton(Bottom(FootHeight), ad with { Watch = CloseWindow + ad.Watch }, width: 600);
    }

    // An estimate, in which a chip's padding counts as two letters; longer lists scroll.
    static int RowsOf(IReadOnlyList<string> words) => words.Sum(word => word.Length + 2) / LettersInRow + 1;
}
