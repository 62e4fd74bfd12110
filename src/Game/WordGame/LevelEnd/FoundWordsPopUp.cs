namespace Kestrane.Game.WordGame.LevelEnd;

/// <summary>Lists every word of a won level, with the same ways to go on as the screen below.</summary>
sealed class FoundWordsPopUp(
    IReadOnlyList<string> answers, IReadOnlyList<string> extras, Action<Node, Action> addButtons) : QVWindow
{
    const float ListWidth = 860;

    protected override void OnCreated()
    {
        // About five words fit into a row; longer lists scroll.
        var rows = (answers.Count + 4) / 5 + (extras.Count > 0 ? (extras.Count + 4) / 5 + 1 : 0);
        var card = Card("Found Words", (960, 460 + Math.Clamp(rows, 2, 8) * WordChips.RowHeight));
        var list = card.List(at => at.Fill(50, 130, 50, 290), spacing: 16).Content;
        WordChips.Fill(list.Part("Answers", Top(), (ListWidth, 0)), answers, []);
        if (extras.Count > 0)
        {
            list.Heading("Extra words", Top(), 50);
            WordChips.Fill(list.Part("Extras", Top(), (ListWidth, 0)), [], extras);
        }
        addButtons(card.Part("Buttons", Bottom(36), (900, 230)), CloseWindow);
    }
}
