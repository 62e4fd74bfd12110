using System.Numerics;
using Kestrane.Game.Core.Rewards.Packs;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.Cards.Screens.Packs;

/// <summary>A pack on its stage: it grows in with light, breathes until it is tapped, and then tears open.</summary>
sealed class CardPackDisplay(CardPackType type) : Component
{
    const double RevealDuration = 0.6;
    const double ShineRaysDuration = 1;
    const double CenterDuration = 0.4;
    const double FlyDuration = 0.6;
    const float RestTilt = 6;
    const float Width = 520;

    readonly int rarityLevel = Math.Clamp((int)type, 0, (int)CardPackType.Golden);
    readonly List<Tween> idling = [];
    FadeGroup shine = null!;
    FadeGroup stack = null!;
    Node pack = null!;
    Node body = null!;
    Image top = null!;
    Image bottom = null!;
    Image band = null!;

    public RarityStarsDisplay Stars { get; private set; } = null!;

    public bool IsOpening { get; private set; }

    /// <summary>Where the cards start their flight.</summary>
    public Node CardSpawn => stack.Node;

    public void FadeOutFakeCardDisplay(double seconds) => stack.FadeTo(0, seconds);

    /// <summary>Centres the pack, tears its top off and lets the cards rise. It works once.</summary>
    public void OpenPack(Action onOpen)
    {
        if (IsOpening)
            return;
        IsOpening = true;
        idling.ForEach(tween => tween.Stop());
        (pack.Get<FadeGroup>()!.Alpha, band.Enabled) = (1, false);
        shine.FadeTo(0, 0.3).Then(shine.Node.Hide);
        Sound.Play("Whoosh");
        pack.ScaleTo(1, CenterDuration);
        pack.TurnTo(0, CenterDuration).Then(() => Tear().Then(onOpen));
    }

    protected override void OnCreated()
    {
        shine = Node.Part("Shine", Middle()).Add<FadeGroup>();
        shine.Node.Shine(Middle());
        pack = Node.Part("Pack", Middle(), (Width, 736));
        pack.Rotation = RestTilt;
        BuildStack();
        bottom = Piece(pack, "Bottom", Bottom(), 616);
        top = Piece(pack, "Top", Top(), 176);
        body = Piece(pack, "Body", Middle(), 736).Node;
        stack.Node.ActiveSelf = bottom.Enabled = top.Enabled = false;
        var window = body.Part("Window", at => at.Fill(36, 112, 36, 112)).Add<Mask>().Node;
        band = window.Part("Band", Middle(), (900, 130))
            .Add(new Image { Color = SKColors.White.WithAlpha(0), CatchesTouches = false });
        band.Node.Rotation = 48;
        Stars = pack.Part("Stars", Middle(up: -190)).Add(new RarityStarsDisplay(92));
        Stars.SetActiveStarCount(rarityLevel + 1);
        Enter();
    }

    Image Piece(Node parent, string name, Place place, float height) =>
        parent.Part(name, place, (Width, height))
            .Add(new Image { Picture = Resources.Picture($"Cards/Pack{name}_{rarityLevel}") });

    void BuildStack()
    {
        stack = pack.Part("Stack", Middle(), CardLooks.CardSize).Add<FadeGroup>();
        stack.Node.Scale = new(1.25f);
        foreach (var turn in (float[])[5, -4, 0])
            stack.Node.Part("Card", Fill()).Add(new Image { Picture = CardLooks.Back }).Node.Rotation = turn;
    }

    void Enter()
    {
        Sound.Play("Chime");
        var entrance = Node.Sequence().Insert(0.2, Sweep());
        foreach (var part in (Node[])[shine.Node, pack])
        {
            var fade = part.GetOrAdd<FadeGroup>();
            (part.Scale, fade.Alpha) = (default, 0);
            entrance.Insert(0, part.ScaleTo(1.2f, RevealDuration * 0.6).Ease(Ease.OutBack))
                .Insert(RevealDuration * 0.6, part.ScaleTo(1, RevealDuration * 0.4).Ease(Ease.InOutQuad))
                .Insert(0, fade.FadeTo(1, RevealDuration));
        }
        Stars.PlayAnimation(delay: 0.4);
        idling.Add(entrance.Then(Idle));
    }

    void Idle()
    {
        idling.Add(pack.Sequence().Pause(3).Append(pack.ScaleTo(1.1f, 0.2).Ease(Ease.InOutSine).Yoyo(2)).Loop());
        idling.Add(Node.Sequence().Pause(2).Append(Sweep()).Loop());
    }

    /// <summary>A band of light that crosses the wrapper.</summary>
    Tween Sweep() => band.Node.Drive(0, 1, ShineRaysDuration, part =>
    {
        band.Node.Position = Vector2.Lerp(new(-260, 260), new(260, -260), Ease.InOutQuad.At(part));
        band.Color = Palette.White.Fade(0.4f * Math.Min(1, 5 * Math.Min(part, 1 - part)));
    }).Ease(Ease.Linear);

    Tween Tear()
    {
        Sound.Play("Tear");
        body.Hide();
        stack.Node.ActiveSelf = bottom.Enabled = top.Enabled = true;
        pack.Part("Tear", Top(120), (Width, 40)).Glitter();
        top.Node.MoveBy(Screen.IsLandscape ? new(-300, 400) : new(-150, 200), FlyDuration);
        top.Node.TurnTo(45, FlyDuration);
        top.FadeTo(0, FlyDuration);

        // The wrapper sinks as the cards rise, so that they stay on a low screen.
        pack.MoveBy(new(0, -200), FlyDuration);
        return stack.Node.MoveYTo(340, FlyDuration);
    }
}
