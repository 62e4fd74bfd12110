/*
 * Builds the widgets of a quest once and from then on only switches and fills them in Refresh. The
 * state stays with the owner and is read through Progress and IsClaimed; the buttons call Advance
 * and Claim, then refresh.
 */
namespace Kestrane.Game.Dormant.Core.Events.Quests;

/// <summary>One sample quest: its progress, its reward, and the button that advances or claims it.</summary>
sealed class QuestRow(SampleQuests.Quest quest) : Component
{
    /// <summary>
    /// These are set in OnCreated, so Refresh must not run before it.
    /// </summary>
    ProgressBar bar = null!;
    Node coins = null!;
    Node advance = null!;
    Node claim = null!;
    Node tick = null!;

    public required Func<float> Progress { get; init; }

    public required Func<bool> IsClaimed { get; init; }

    public required Action Advance { get; init; }

    public required Action Claim { get; init; }

    protected override void OnCreated()
    {
        Node.Plate(Plates.Knob, Left(16), (128, 128)).Node.Picture(quest.Icon, Middle(up: 2), 88);
        Node.Text(quest.QuestTitle, TopLeft(164, 16), 44, width: 400).Align = Align.Left;
        bar = Node.ProgressBar(BottomLeft(164, 22), 390, height: 54);
        coins = Node.Picture("Icons/Coin", Right(240, up: 18), 84).Node;
        coins.Outlined($"{quest.Coins}", Bottom(-44), 44, Skin.Gold.Lip, width: 110);
        // Both buttons take the same place, which works because Refresh never shows them together.
        advance = Node.Button(Skin.Violet, "+1", Right(18), OnAdvance, 200, 110).Node;
        claim = Node.Button(Skin.Green, "Claim", Right(18), OnClaim, 200, 110).Node;
        tick = Node.Tick(Right(72), 92);
        Refresh();
    }

    // A daily and a bonus quest of the same type advance together.
    void OnAdvance()
    {
        Advance();
        bar.Node.Bump(0.06f);
        // Rows on the other card may have changed too, so it is not enough to refresh this one.
        foreach (var row in Find.All<QuestRow>())
            row.Refresh();
    }

    void OnClaim()
    {
        // The claim comes first so that Refresh finds it accepted and makes the tick active before
        // it pops in.
        Claim();
        Refresh();
        coins.Sparks(count: 14, reach: 160);
        tick.PopIn();
        Sound.Play(Sound.Others.Win);
    }

    void Refresh()
    {
        // Stored progress can pass the target, so it is capped: 4 of 3 shows as "3 / 3" with a
        // full bar. NumRequired must be above zero, as it is the divisor below.
        var done = Math.Min(Progress(), quest.NumRequired);
        (bar.Value, bar.Label.Text) = (done / quest.NumRequired, $"{done} / {quest.NumRequired}");
        // Below the target the row offers to advance, at the target to claim, and after the claim
        // it has only the tick.
        advance.ActiveSelf = done < quest.NumRequired;
        claim.ActiveSelf = !advance.ActiveSelf && !IsClaimed();
        tick.ActiveSelf = IsClaimed();
    }
}
