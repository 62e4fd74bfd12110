/*
 * Lays out one page of cards and runs their show. OnCreated makes a slot and a light for each
 * known card, and Arrange picks the number of columns that allows the largest scale.
 * StartCardFlyAnimation then runs one routine: the cards fly to their slots one after another, the
 * owner is told, and Reveal flips them in order. Each flip calls the handler from AddSlot, which
 * shows set progress or sends sparks. The owner reads IsAnimating to decide whether a press skips
 * or moves on.
 */
using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;
using Kestrane.Game.Features.Events.Cards.Screens.Faces;

namespace Kestrane.Game.Features.Events.Cards.Screens.Packs;

/// <summary>
/// The cards of one pack in centred rows, as large as there is room for. They fly to their places and turn over; a new card then
/// tells how far its set has come, and a duplicate sends its card stars to their counter.
/// </summary>
sealed class PackContentsShowcaseController(IReadOnlyList<CardRevealResult> results) : LayoutRule
{
    const double CardRevealDelay = 0.3;
    const double CardFlipDuration = 0.4;
    const double CardFlyDuration = 0.5;
    const double CardFlyStaggerDelay = 0.1;
    const float MostScale = 1.4f;
    const int MostFlyingSparks = 5;

    static readonly Vector2 pitch = new(346, 520);

    readonly List<(RevealCardDisplay Card, Node Light)> slots = [];
    Node grid = null!;
    /// <summary>
    /// The total that the counter will have when all flights sent so far have arrived. It runs
    /// ahead of what the counter shows.
    /// </summary>
    int sparksShown;

    /// <summary>Where the card stars of duplicates fly to, if anywhere. It starts without them.</summary>
    public Counter? SparksCounter { get; init; }

    public bool IsAnimating { get; private set; }

    IEnumerable<RevealCardDisplay> Cards => slots.Select(slot => slot.Card);

    /// <param name="spawn">Where the cards fly from; null when they are in their places at once.</param>
    /// <param name="onLanded">Runs between the last landing and the first flip, unless they are skipped.</param>
    public void StartCardFlyAnimation(Node? spawn, Action? onLanded = null)
    {
        // Set before the routine starts, so that a press in the very first frame already counts as
        // a skip.
        IsAnimating = true;
        this.Run(CardFlySequence(spawn, onLanded));
    }

    public void SkipAnimations()
    {
        IsAnimating = false;
        // The routine must stop before the cards are finished, or it would go on to flip cards
        // that already show their fronts.
        this.StopRoutines();
        foreach (var card in Cards)
        {
            card.Node.CompleteTweens();
            // Cards that had not yet taken off are still invisible.
            card.Node.Get<FadeGroup>()!.Alpha = 1;
            card.ShowFront();
        }
    }

    protected override void OnCreated()
    {
        grid = Node.Part("Cards", Middle());
        sparksShown = SparksCounter?.Value ?? 0;
        var lights = grid.Part("Lights", Middle());
        foreach (var result in results)
        {
            // An unknown card gets no slot, so there can be fewer slots than results, and the
            // layout counts slots.
            if (CardLooks.Album.GetCardById(result.cardId) is { } card)
                AddSlot(card, result, lights.Part("Light", Middle()));
            else
                Log.Warning($"[PackOpeningUI] Card not found: {result.cardId}");
        }
    }

    protected override void Arrange()
    {
        // Tries the larger column counts first, and MaxBy keeps the first of equals: two cards
        // that reach the greatest scale either way stand side by side. At least 1 is tried even
        // without slots, as MaxBy would throw on an empty range of numbers.
        var columns = Enumerable.Range(1, Math.Max(1, slots.Count)).Reverse().MaxBy(ScaleWith);
        var rows = slots.Chunk(columns).ToArray();
        grid.Scale = new(ScaleWith(columns));
        foreach (var (y, row) in rows.Index())
        {
            foreach (var (x, (card, light)) in row.Index())
            {
                // A short last row is centred by its own length. The slot is moved and not the
                // card, so a flight under way keeps its goal.
                var place = new Vector2(FromMiddle(x, row.Length), -FromMiddle(y, rows.Length)) * pitch + new Vector2(0, 26);
                light.Position = card.Node.Parent!.Position = place;
            }
        }
    }

    float ScaleWith(int columns)
    {
        // The rows are rounded up: 5 cards in 3 columns need (5 + 2) / 3 = 2. In a room of 1038 by
        // 1560 the width allows 1038 / 1038 = 1 and the height 1560 / 1040 = 1.5, so the scale is
        // 1.
        var room = Node.Size / (pitch * new Vector2(columns, Math.Max(1, (slots.Count + columns - 1) / columns)));
        return Math.Min(MostScale, Math.Min(room.X, room.Y));
    }

    void AddSlot(StampDefinition definition, CardRevealResult result, Node light)
    {
        var slot = grid.Part("Slot", Middle());
        var card = RevealCardDisplay.Build(slot, Middle(), definition, result);
        card.Node.Add(new FadeGroup { Alpha = 0 });
        // Runs when the card is revealed and not when the slot is built, so the light, the bar and
        // the sparks do not give away a card that lies face down.
        card.OnRevealed.Add(() =>
        {
            if (card.IsRareFind)
                light.Sunburst(Middle(), 760, CardLooks.ColorOf(result.rarity)).Node.PopIn();
            if (result.isNew)
                ShowSetProgress(slot, result);
            else
                SendSparks(card.Node, result.sparksEarned);
        });
        slots.Add((card, light));
    }

    void SendSparks(Node card, int sparks)
    {
        // Each flight gets the running total as its goal. From 10, duplicates worth 3 and 8 aim at
        // 13 and 21, with 3 and then only 5 sparks in the air.
        sparksShown += sparks;
        if (SparksCounter is not null)
            card.FlyTo(SparksCounter, sparksShown, Math.Min(sparks, MostFlyingSparks));
    }

    void ShowSetProgress(Node slot, CardRevealResult card)
    {
        var set = CardLooks.Album.GetSetForCard(card.cardId)!;
        // The stored count includes the whole page. If it says 5 of 9 and two later cards here are
        // new in the same set, this card shows 3 of 9.
        var (collected, total) = StampCollectionManager.GetSetProgress(set.setId);

        // All are stored already, but the next ones still lie face down.
        collected -= results.SkipWhile(other => other != card).Skip(1)
            .Count(next => next.isNew && CardLooks.Album.GetSetForCard(next.cardId) == set);
        // The bar starts one card short and then moves up to the real share, from 2/9 to 3/9 in
        // that case.
        var bar = slot.ProgressBar(Middle(up: -240), CardLooks.CardSize.Width, (collected - 1f) / total, height: 58);
        bar.Track.Painting = Plates.Groove;
        (bar.Text, bar.Label.Outline) = ($"{set.displayName} {collected}/{total}", new(Palette.Night, 0.12f));
        bar.Label.AsName();
        bar.MoveTo((float)collected / total).Delay(0.2);
        bar.Node.PopIn();
    }

    IEnumerator CardFlySequence(Node? spawn, Action? onLanded)
    {
        yield return null; // The slots have their places only after a layout.
        foreach (var card in Cards)
        {
            card.Node.Get<FadeGroup>()!.Alpha = 1;
            if (spawn is null)
                continue;
            FlyCardToPosition(card.Node, spawn);
            yield return Wait.Seconds(CardFlyStaggerDelay);
        }
        // The last card has been under way for only 0.1 s when the loop ends. Three cards start at
        // 0, 0.1 and 0.2 s, and the landing is reported at 0.8 s.
        if (spawn is not null)
        {
            Cards.FirstOrDefault()?.Anticipate(CardFlyDuration);
            yield return Wait.Seconds(CardFlyDuration);
        }
        onLanded?.Invoke();
        yield return Reveal();
    }

    IEnumerator Reveal()
    {
        foreach (var (index, card) in Cards.Index())
        {
            yield return card.FlipReveal(CardFlipDuration);
            // The next card stirs during the pause before its flip; after the last one the lookup
            // gives null and nothing stirs.
            Cards.ElementAtOrDefault(index + 1)?.Anticipate(CardRevealDelay);
            yield return Wait.Seconds(CardRevealDelay);
        }
        Log.Info("[PackContents] Reveal complete");
        IsAnimating = false;
    }

    /// <summary>
    /// The card starts at the spawn's place and size in the world. The division turns that size
    /// into a local scale: a spawn of 1.25 in a grid scaled to 0.5 gives 2.5. This holds only while
    /// the card's own scale is still 1.
    /// </summary>
    static void FlyCardToPosition(Node card, Node spawn)
    {
        Sound.Play("Whoosh", 0.4f, Rng.Effects.Range(1.2f, 1.5f));
        (card.WorldPosition, card.Scale) = (spawn.WorldPosition, spawn.WorldScale / card.WorldScale);
        card.Rotation = Rng.Effects.Range(-24f, 24);
        // The goal is the middle of the card's own slot, so the slots must be arranged before the
        // flight begins.
        card.MoveTo(default, CardFlyDuration);
        card.ScaleTo(1, CardFlyDuration);
        card.TurnTo(0, CardFlyDuration).Ease(Ease.OutBack);
    }
}
