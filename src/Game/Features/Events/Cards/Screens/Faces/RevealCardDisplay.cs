using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards.Screens.Faces;

/// <summary>A card that lies face down until it is turned over.</summary>
sealed class RevealCardDisplay : Component
{
    const float FlipLift = 1.16f;

    static readonly Plate sparksPlate = Plate.Chip(Skin.Violet) with { Shadow = 4 };

    Node face = null!;
    Node back = null!;
    StampCardItem front = null!;
    bool hasMarks;

    /// <summary>Null for a card that is only looked at.</summary>
    public CardRevealResult? Result { get; private init; }

    /// <summary>True from the start of the flip on.</summary>
    public bool IsRevealed { get; private set; }

    public bool IsFaceUp => !back.ActiveSelf;

    public RarityStarsDisplay Stars => front.Stars;

    /// <summary>Raised once, when it has come to rest face up.</summary>
    public Listeners OnRevealed { get; } = new();

    /// <summary>Whether it is a new card of three stars or more, which gets light and sparkles.</summary>
    public bool IsRareFind => Result is { isNew: true, rarity: >= StampRarity.Rare };

    /// <summary>A card out of a pack; its badge will say that it is new, or what it has paid.</summary>
    public static RevealCardDisplay Build(Node parent, Place place, StampDefinition card, CardRevealResult result) =>
        parent.Part("Card", place, CardLooks.CardSize).Add(new RevealCardDisplay { Result = result }).Setup(card, true, 1);

    /// <summary>A card of the album.</summary>
    public static RevealCardDisplay Build(Node parent, Place place, StampDefinition card, UserCardInfo info) =>
        parent.Part("Card", place, CardLooks.CardSize).Add<RevealCardDisplay>().Setup(card, info.Collected, info.CardCount);

    /// <summary>Lets a rare find tremble until it is its turn.</summary>
    public void Anticipate(double seconds)
    {
        if (!IsRareFind || IsRevealed)
            return;
        Sound.Play("CardCharge");
        face.ShakeRotation(5, seconds, vibrato: 30);
    }

    /// <summary>Takes one frame and the duration; a card that is revealed already stays as it is.</summary>
    public IEnumerator FlipReveal(double duration)
    {
        if (IsRevealed)
            yield break;
        IsRevealed = true;
        yield return null;
        if (IsFaceUp)
            yield break;

        Sound.Play("Flip");
        yield return face.Sequence()
            .Append(face.ScaleTo(new Vector2(0, FlipLift), duration / 2).Ease(Ease.InQuad))
            .Call(TurnUp)
            .Append(face.ScaleTo(1, duration / 2).Ease(Ease.OutBack))
            .Then(Celebrate);
    }

    /// <summary>Turns it face up at once, also in the middle of its flip.</summary>
    public void ShowFront()
    {
        face.StopTweens();
        (IsRevealed, face.Scale, face.Rotation) = (true, Vector2.One, 0);
        TurnUp();
        ShowMarks();
    }

    RevealCardDisplay Setup(StampDefinition card, bool collected, int count)
    {
        Log.Info(
            $"[RevealCard] Setting star count to {(int)card.rarity} for card '{card.displayName}' with rarity {card.rarity}");
        face = Node.Part("Face", Fill());

        // The front is there from the start, unseen, so that its picture is decoded by the time it turns up.
        front = StampCardItem.Build(face, Middle(), card, collected, count);
        front.Node.Add(new FadeGroup { Alpha = 0 });
        Stars.Node.Hide();
        back = face.Part("Back", Fill()).Add(new Image { Picture = CardLooks.Back }).Node;
        return this;
    }

    void TurnUp()
    {
        Log.Info($"[RevealCard] Hiding card back for {front.Card.displayName}");
        back.Hide();
        front.Node.Get<FadeGroup>()!.Alpha = 1;
    }

    void ShowMarks()
    {
        if (hasMarks)
            return;
        hasMarks = true;
        Stars.Node.Show();
        if (Result is { isNew: true })
            front.ShowNewBadge();
        else if (Result is not null)
            AddSparksBadge(Result.sparksEarned).PopIn();
        OnRevealed.Raise();
    }

    Node AddSparksBadge(int sparks)
    {
        var badge = face.Plate(sparksPlate, Middle(right: 84, up: -88), (150, 60)).Node;
        badge.Picture(CardLooks.CardStar, Left(-14), 76);
        badge.Text($"+{sparks}", at => at.Fill(left: 56, right: 10), 42, Palette.White);
        return badge;
    }

    void Celebrate()
    {
        ShowMarks();
        Stars.PlayAnimation();
        if (Result is not { isNew: true })
            return;

        var isLegendary = Result.rarity == StampRarity.Legendary;
        Sound.Play(isLegendary ? "Fanfare" : IsRareFind ? "Sparkle" : "Star", 0.8f);
        Node.Glitter();
        if (IsRareFind)
            Node.Burst(CardLooks.ColorOf(Result.rarity), isLegendary ? 1100 : 700);
    }
}
