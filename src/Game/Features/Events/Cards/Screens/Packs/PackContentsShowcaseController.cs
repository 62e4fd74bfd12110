using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Rewards.Packs;

namespace Kestrane.Game.Features.Events.Cards.Screens.Packs;

/// <summary>
/// The cards of one pack in centred rows, as large as there is room for. They fly to their places and turn over.
/// </summary>
sealed class PackContentsShowcaseController(IReadOnlyList<CardRevealResult> results) : LayoutRule
{
    const double CardRevealDelay = 0.3;
    const double CardFlipDuration = 0.4;
    const double CardFlyDuration = 0.5;
    const double CardFlyStaggerDelay = 0.1;
    const float MostScale = 1.45f;

    static readonly Vector2 pitch = new(348, 460);

    readonly List<RevealCardDisplay> cardItems = [];
    Node grid = null!;

    public bool IsAnimating { get; private set; }

    /// <param name="spawn">Where the cards fly from; null when they are in their places at once.</param>
    /// <param name="onLanded">Runs between the last landing and the first flip, unless they are skipped.</param>
    public void StartCardFlyAnimation(Node? spawn, Action? onLanded = null)
    {
        IsAnimating = true;
        this.Run(Play(spawn, onLanded));
    }

    public void SkipAnimations()
    {
        IsAnimating = false;
        this.StopRoutines();
        foreach (var card in cardItems)
        {
            card.Node.CompleteTweens();
            card.Node.Get<FadeGroup>()!.Alpha = 1;
            card.ShowFront();
        }
    }

    protected override void OnCreated()
    {
        grid = Node.Part("Cards", Middle());
        foreach (var result in results)
        {
            if (CardLooks.Album.GetCardById(result.cardId) is { } card)
                cardItems.Add(RevealCardDisplay.Build(grid.Part("Slot", Middle()), Middle(), card, result));
            else
                Log.Warning($"[PackOpeningUI] Card not found: {result.cardId}");
        }
        cardItems.ForEach(card => card.Node.Add(new FadeGroup { Alpha = 0 }));
    }

    protected override void Arrange()
    {
        var columns = Math.Max(1, Screen.IsLandscape ? cardItems.Count : cardItems.Count is 2 or 4 ? 2 : 3);
        var rows = cardItems.Chunk(columns).ToArray();
        grid.Scale = new(Math.Min(MostScale, Math.Min(Node.Width / (columns * pitch.X), Node.Height / (rows.Length * pitch.Y))));
        foreach (var (y, row) in rows.Index())
        {
            foreach (var (x, card) in row.Index())
                card.Node.Parent!.Position = new Vector2(x - (row.Length - 1) / 2f, (rows.Length - 1) / 2f - y) * pitch;
        }
    }

    IEnumerator Play(Node? spawn, Action? onLanded)
    {
        yield return null; // The slots have their places only after a layout.
        foreach (var card in cardItems)
        {
            card.Node.Get<FadeGroup>()!.Alpha = 1;
            if (spawn is null)
                continue;
            Fly(card.Node, spawn);
            yield return Wait.Seconds(CardFlyStaggerDelay);
        }
        if (spawn is not null)
            yield return Wait.Seconds(CardFlyDuration);
        onLanded?.Invoke();
        foreach (var card in cardItems)
        {
            yield return card.FlipReveal(CardFlipDuration);
            yield return Wait.Seconds(CardRevealDelay);
        }
        IsAnimating = false;
    }

    static void Fly(Node card, Node spawn)
    {
        Sound.Play("Whoosh", 0.4f, Rng.Effects.Range(1.2f, 1.5f));
        (card.WorldPosition, card.Scale) = (spawn.WorldPosition, spawn.WorldScale / card.WorldScale);
        card.MoveTo(default, CardFlyDuration);
        card.ScaleTo(1, CardFlyDuration);
    }
}
