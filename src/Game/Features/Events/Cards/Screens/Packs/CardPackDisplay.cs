/*
 * Draws a closed pack and plays its entrance, its idle pulse and its tearing. OnCreated builds the
 * card stack, the whole body and the two torn pieces, then starts ReplayRevealAnimation, which
 * hands over to SetIdleAnimations when it ends. OpenPack stops all that, squeezes the pack and
 * lets Tear swap the body for the pieces and raise the stack; its callback runs when the stack has
 * risen. IsOpening is set once and stays set, which blocks a second opening and the idle loops.
 * The owner takes the flight's starting point from the stack.
 */
using System.Numerics;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards.Screens.Faces;

namespace Kestrane.Game.Features.Events.Cards.Screens.Packs;

/// <summary>A pack on its stage: it grows in with light, pulses until it is tapped, and then tears open.</summary>
sealed class CardPackDisplay(CardPackType type) : Component
{
    const double RevealDuration = 0.6;
    const double ShineRaysDelay = 0.2;
    const double ShineRaysDuration = 1;
    const double ShineRaysIdleDelay = 2;
    const double RarityStarsDelay = 0.4;
    const double PulseDelay = 3;
    const double PulseDuration = 0.4;
    const double CenterDuration = 0.4;
    const double FlyDuration = 0.6;
    const float EntranceTilt = 24;
    const float Width = 520;
    const float Height = 736;

    /// <summary>
    /// The level picks both the pictures and the number of stars, so a type outside the range falls
    /// back to the nearest end instead of asking for a picture by an unexpected number.
    /// </summary>
    readonly int rarityLevel = Math.Clamp((int)type, 0, (int)CardPackType.Golden);
    FadeGroup shine = null!;
    FadeGroup stack = null!;
    Node pack = null!;
    Node body = null!;
    Node wrapper = null!;
    Image top = null!;
    Image bottom = null!;
    Image band = null!;
    /// <summary>
    /// The last choice made through SetIdleAnimations, kept so that a replayed entrance ends in the
    /// same state: with idling switched off, the pack stays still afterwards.
    /// </summary>
    bool hasIdleAnimations = true;

    public RarityStarsDisplay Stars { get; private set; } = null!;

    public bool IsOpening { get; private set; }

    /// <summary>Where the cards start their flight.</summary>
    public Node GetCardSpawnTransform() => stack.Node;

    public void FadeOutFakeCardDisplay(double seconds) => stack.FadeTo(0, seconds);

    public void ReplayRevealAnimation()
    {
        // Tweens of an earlier run would fight over the same scale, turn and position, so they end
        // before the new start values are set.
        StopAllAnimations();
        Sound.Play("Chime");
        var entrance = Node.Sequence().Insert(ShineRaysDelay, Sweep());
        foreach (var part in (Node[])[shine.Node, pack])
        {
            // The first run, from OnCreated, gives the pack the fade group that OpenPack later
            // expects to find.
            var fade = part.GetOrAdd<FadeGroup>();
            (part.Scale, fade.Alpha) = (default, 0);
            // Both parts grow to 1.2 in the first 0.36 s and settle to 1 by 0.6 s, while the fade
            // takes the whole 0.6 s.
            entrance.Insert(0, part.ScaleTo(1.2f, RevealDuration * 0.6).Ease(Ease.OutBack))
                .Insert(RevealDuration * 0.6, part.ScaleTo(1, RevealDuration * 0.4).Ease(Ease.InOutQuad))
                .Insert(0, fade.FadeTo(1, RevealDuration));
        }
        pack.Rotation = EntranceTilt;
        entrance.Insert(0, pack.TurnTo(0, RevealDuration).Ease(Ease.OutBack));
        Stars.PlayAnimation(RarityStarsDelay);
        entrance.Then(() => SetIdleAnimations(hasIdleAnimations));
    }

    public void SetIdleAnimations(bool isOn)
    {
        StopAllAnimations();
        hasIdleAnimations = isOn;
        // The choice is already stored here, but a pack that is opening gets no new loops.
        if (!isOn || IsOpening)
            return;
        Node.Sequence().Pause(PulseDelay).Append(pack.ScaleTo(1.1f, PulseDuration / 2).Ease(Ease.InOutSine).Yoyo(2)).Loop();
        Node.Sequence().Pause(ShineRaysIdleDelay).Append(Sweep()).Loop();
        // The pack may have been stopped anywhere on its sway, so it heads for the other side:
        // from 0 it goes to 14, from 9 to -14.
        pack.MoveYTo(pack.Position.Y > 0 ? -14 : 14, 1.6).Ease(Ease.InOutSine).Yoyo();
    }

    public void StopAllAnimations()
    {
        Node.StopTweens();
        pack.StopTweens();
        // A sweep that is cut short would otherwise leave its band lit on the wrapper.
        band.SetColorAlpha(0);
    }

    /// <summary>Centres the pack, tears its top off and lets the cards rise. It works once.</summary>
    public void OpenPack(Action onOpen)
    {
        if (IsOpening)
            return;
        IsOpening = true;
        StopAllAnimations();
        // A tap may come in the middle of the entrance, with the pack still half faded and its
        // fade tween just stopped.
        pack.Get<FadeGroup>()!.Alpha = 1;
        shine.FadeTo(0, 0.3).Then(shine.Node.Hide);
        Sound.Play("CardCharge");
        pack.ScaleTo(new Vector2(1.08f, 0.92f), CenterDuration);
        // This turn also serves as the clock: the tearing starts after 0.4 s, and onOpen runs when
        // the rise of the stack, another 0.6 s, is done.
        pack.TurnTo(0, CenterDuration).Then(() => Tear().Then(onOpen));
    }

    protected override void OnCreated()
    {
        shine = Node.Part("Shine", Middle()).Add<FadeGroup>();
        shine.Node.Shine(Middle());
        pack = Node.Part("Pack", Middle(), (Width, Height));
        BuildStack();
        wrapper = pack.Part("Wrapper", Fill());
        bottom = Piece(wrapper, "Bottom", Bottom(), 616);
        top = Piece(pack, "Top", Top(), 176);
        body = Piece(wrapper, "Body", Middle(), Height).Node;
        // While closed, the pack shows only its whole body. Tear hides the body and shows these
        // three in the same step, so the change is not seen.
        stack.Node.ActiveSelf = top.Enabled = bottom.Enabled = false;
        var window = body.Part("Window", at => at.Fill(36, 112, 36, 112)).Add<Mask>().Node;
        band = window.Part("Band", Middle(), (900, 130)).Add(new Image { CatchesTouches = false });
        band.Node.Rotation = 48;
        Stars = wrapper.Part("Stars", Middle(up: -204)).Add(new RarityStarsDisplay(92));
        // Levels count from 0 and stars from 1, so the lowest pack has one star.
        Stars.SetActiveStarCount(rarityLevel + 1);
        ReplayRevealAnimation();
    }

    [GalleryPage("Card pack")]
    static void ShowInGallery(Node page)
    {
        var display = page.Part("Pack", Middle(up: 80)).Add(new CardPackDisplay(CardPackType.Deluxe));
        page.Button(Skin.Violet, "Replay", Bottom(30, right: -200), display.ReplayRevealAnimation, 380, 120);
        page.Switch("Idle", Bottom(40, right: 200), isOn: true, display.SetIdleAnimations);
    }

    /// <summary>
    /// The name and the level make up the picture's path: the top of a level 2 pack is
    /// "Cards/PackTop_2".
    /// </summary>
    Image Piece(Node parent, string name, Place place, float height) =>
        parent.Part(name, place, (Width, height))
            .Add(new Image { Picture = Resources.Picture($"Cards/Pack{name}_{rarityLevel}") });

    /// <summary>
    /// Needs the pack node, and must run before OnCreated switches the stack off.
    /// </summary>
    void BuildStack()
    {
        CardLooks.Back?.Prepare(); // while the pack is still closed
        stack = pack.Part("Stack", Middle(), CardLooks.CardSize).Add<FadeGroup>();
        stack.Node.Scale = new(1.25f);
        3.Times(() => stack.Node.Part("Card", Fill()).Add(new Image { Picture = CardLooks.Back }));
    }

    /// <summary>A band of light that crosses the wrapper.</summary>
    Tween Sweep() => band.Node.Drive(0, 1, ShineRaysDuration, part =>
    {
        // The band runs from the upper left to the lower right. Its own easing is applied here, as
        // the drive stays linear to keep the fade below even in time.
        band.Node.Position = Vector2.Lerp(new(-260, 260), new(260, -260), Ease.InOutQuad.At(part));
        // The light rises over the first fifth, holds at 0.4 and falls over the last: at part 0.1
        // it is 0.4 * 0.5 = 0.2, and at both ends 0.
        band.Color = Palette.White.Fade(0.4f * Math.Min(1, 5 * Math.Min(part, 1 - part)));
    }).Ease(Ease.Linear);

    Tween Tear()
    {
        Sound.Play("Tear");
        Sound.Play("Sparkle", 0.7f);
        body.Hide();
        stack.Node.ActiveSelf = top.Enabled = bottom.Enabled = true;
        pack.ScaleTo(1, 0.25).Ease(Ease.OutBack);
        Node.Part("Tear", Middle(up: Height / 2 - 130)).Burst(CardLooks.ColorOf((StampRarity)rarityLevel + 1), 1200);

        top.Node.MoveBy(Screen.IsLandscape ? new(-300, 400) : new(-150, 200), FlyDuration);
        top.Node.TurnTo(45, FlyDuration);
        top.FadeTo(0, FlyDuration).Ease(Ease.InQuad);

        // The wrapper falls away as the cards rise and fan out, so that they stay on a low screen.
        wrapper.MoveBy(new(0, -520), FlyDuration).Ease(Ease.InQuad);
        // The fade starts at 0.42 s and ends at 0.72 s, a little after the stack has risen.
        wrapper.Add<FadeGroup>().FadeTo(0, FlyDuration / 2).Delay(FlyDuration * 0.7);
        // One angle for each of the three cards that BuildStack makes. Zip stops at the shorter
        // side, so a fourth card would stay straight unless an angle is added.
        foreach (var (card, turn) in stack.Node.Children.Zip((float[])[13, -13, 0]))
            card.TurnTo(turn, FlyDuration / 2).Delay(FlyDuration / 2);
        // OpenPack waits on this tween, so its length decides when the real cards may start.
        return stack.Node.MoveYTo(130, FlyDuration);
    }
}
