using System.Collections;
using System.Numerics;
using Kestrane.Game.Core.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Definitions;

namespace Kestrane.Game.Features.Events.Cards.Screens;

/// <summary>A card that lies face down until it is turned over.</summary>
sealed class RevealCardDisplay : Component
{
    static readonly Plate newPlate = new(0xFFFF7088, 0xFFF5305A) { Corner = 18, Rim = Palette.White, RimWidth = 4, Shadow = 4 };
    static readonly Plate starsPlate = Plate.Round(Skin.Violet) with { Rim = Palette.White, RimWidth = 4, Shadow = 4 };

    Node face = null!;
    Node back = null!;
    Node? statusBadge;
    StampCardItem front = null!;
    Tween? flip;

    /// <summary>Null for a card that is only looked at.</summary>
    public CardRevealResult? Result { get; private init; }

    /// <summary>True from the start of the flip on.</summary>
    public bool IsRevealed { get; private set; }

    public bool IsFaceUp => !back.ActiveSelf;

    /// <summary>A card out of a pack; its badge will say that it is new, or what it has paid.</summary>
    public static RevealCardDisplay Build(Node parent, Place place, StampDefinition card, CardRevealResult result) =>
        parent.Part("Card", place, CardLooks.CardSize).Add(new RevealCardDisplay { Result = result }).Setup(card, true, 1);

    /// <summary>A card of the album.</summary>
    public static RevealCardDisplay Build(Node parent, Place place, StampDefinition card, UserCardInfo info) =>
        parent.Part("Card", place, CardLooks.CardSize).Add<RevealCardDisplay>().Setup(card, info.Collected, info.CardCount);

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
        yield return flip = face.Sequence()
            .Append(face.ScaleXTo(0, duration / 2)).Call(TurnUp).Append(face.ScaleXTo(1, duration / 2))
            .Then(Celebrate);
    }

    /// <summary>Turns it face up at once, also in the middle of its flip.</summary>
    public void ShowFront()
    {
        flip?.Stop();
        (IsRevealed, face.Scale) = (true, Vector2.One);
        TurnUp();
        ShowMarks();
    }

    RevealCardDisplay Setup(StampDefinition card, bool collected, int count)
    {
        face = Node.Part("Face", Fill());

        // The front is there from the start, unseen, so that its picture is decoded by the time it turns up.
        front = StampCardItem.Build(face, Middle(), card, collected, count);
        front.Node.Add(new FadeGroup { Alpha = 0 });
        front.Stars.Node.Hide();
        back = face.Part("Back", Fill()).Add(new Image { Picture = CardLooks.Back }).Node;
        statusBadge = Result is null ? null : Result.isNew ? NewBadge() : SparksBadge(Result.sparksEarned);
        statusBadge?.Hide();
        return this;
    }

    Node NewBadge()
    {
        var badge = face.Plate(newPlate, Middle(right: -96, up: 132), (148, 60)).Node;
        badge.Heading("NEW!", Fill(8), 40, Palette.White).MinSize = 22;
        badge.Rotation = 14;
        return badge;
    }

    Node SparksBadge(int sparks)
    {
        var badge = face.Plate(starsPlate, Middle(right: 84, up: -88), (150, 60)).Node;
        badge.Picture(CardLooks.CardStar, Left(-14), 76);
        badge.Text($"+{sparks}", at => at.Fill(left: 56, right: 10), 42, Palette.White);
        return badge;
    }

    void TurnUp()
    {
        back.Hide();
        front.Node.Get<FadeGroup>()!.Alpha = 1;
    }

    void ShowMarks()
    {
        front.Stars.Node.Show();
        statusBadge?.Show();
    }

    void Celebrate()
    {
        ShowMarks();
        front.Stars.PlayAnimation();
        statusBadge?.ScaleTo(1.3f, 0.3).Yoyo(2);
        if (Result is not { isNew: true })
            return;
        var sound = Result.rarity switch { StampRarity.Legendary => "Fanfare", >= StampRarity.Rare => "Sparkle", _ => "Pop" };
        Sound.Play(sound, 0.8f);
        if (Result.rarity >= StampRarity.Rare)
            Node.Glitter();
        if (Result.rarity == StampRarity.Legendary)
            AddGoldenGlow();
    }

    void AddGoldenGlow()
    {
        var glow = Node.Sunburst(Middle(), 720, Skin.Gold.Top).Node;
        glow.SendToBack();
        glow.PopIn();
        Node.Part("Gold dust", Fill(-40)).Glitter();
    }
}
