/*
 * Builds one card for the gift's progress and pay and another for the words found in the level,
 * with the buttons below them. Claiming pays through ExtraWordGift, plays the coin effect and
 * refreshes the dialog, so the claim button remains if the carried-over words fill the next gift
 * too.
 */
using Kestrane.Game.WordGame.Gifts;
using Kestrane.Game.WordGame.LevelEnd;

namespace Kestrane.Game.WordGame.ExtraWords;

/// <summary>Shows how full the jar is and which words of this level are in it, and pays a full one out.</summary>
[DialogSlot(DialogType.ExtraWord)]
sealed class ExtraWordDialog : GiftDialog
{
    const int MostPieces = 25;
    const float Width = 800;

    ProgressBar extraProgress = null!;
    Label coins = null!;
    Node claimButton = null!;
    Node closeButton = null!;

    protected override void OnCreated()
    {
        var (jar, words) = PairCard("Extra Words", (Width, 560), (Width, 560));
        BuildJar(jar);
        // The lowest 200 of the card stay free for the buttons, which are 170 high.
        BuildWords(words.Plate(Plates.Inset, at => at.Fill(bottom: 200)).Node);
        claimButton = words.Button(Skin.Green, "Claim", Bottom(), Claim, height: 170).Node;
        closeButton = words.Button(Skin.Violet, "Got it!", Bottom(), CloseWindow, height: 170).Node;
        UpdateUI();
    }

    static void BuildWords(Node sheet)
    {
        // ExtraWords asks the MainController for the played level, so without one the list is
        // taken as empty.
        var found = MainController.Available ? ExtraWord.ExtraWords : [];
        if (found.Count == 0)
        {
            sheet.Text("Real words that are not on the board fill this jar.", Fill(40), 52, lines: 3);
            return;
        }
        sheet.Heading("Found in this level", Top(20), 48);
        WordChips.Fill(sheet.Part("Words", Top(104), (Width - 40, 0)), [], found, mostRows: 3);
    }

    void BuildJar(Node block)
    {
        var stand = GiftStand(block, ExtraWordGift.Picture);
        extraProgress = stand.ProgressBar(Bottom(36, right: -80), 540, height: 84);
        extraProgress.Track.Painting = Plates.Groove;
        stand.Picture("UI/coins_2", BottomRight(36, 56), 170);
        coins = stand.Title("", BottomRight(30, 12), 64, Palette.Umber, width: 180);
    }

    void Claim()
    {
        // Must be read before Claim, which may change the target that Coins is worked out from. A
        // target of 12 pays 30 coins but shows 25 pieces.
        var pieces = Math.Min(ExtraWordGift.Coins, MostPieces);
        ExtraWordGift.Claim();
        ClaimEffect(pieces);
        UpdateUI();
    }

    void UpdateUI()
    {
        // Both buttons stand in the same place, so exactly one of them is active.
        var isFull = ExtraWordGift.IsFull;
        (claimButton.ActiveSelf, closeButton.ActiveSelf) = (isFull, !isFull);
        coins.Text = $"+{ExtraWordGift.Coins}";
        extraProgress.Text = ExtraWordGift.ProgressText;
        extraProgress.MoveTo((float)ExtraWordGift.Words / ExtraWordGift.Target);
    }
}
