/*
 * Plays the breaking of a bank whose coins are already credited; the number passed in decides what
 * is shown and pays nothing. OnCreated locks the window, builds the stage and the counter and
 * starts Play. Play strikes the pig twice, lets Burst replace it with two halves and a pile of
 * coins, and sends that pile to the counter. Then it adds the button and unlocks the window.
 */
using System.Collections;
using Kestrane.Game.Core.Commerce.Ads.Placement;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Features.PiggyBank.Screens;

/// <summary>A hammer breaks the pig, and its coins, which the player has already, fly to their counter.</summary>
sealed class PiggyBreakWindow(int coins) : QVWindow
{
    const float PigSize = 720;

    static readonly ParticleEffect shards = new()
    {
        Shapes = [Plate.Flat(Palette.White) with { Corner = 0.15f }],
        Colors = [0xFFFF8FB8, 0xFFFFC4DC, 0xFFE2508C, 0xFFFFD15C],
        Size = (18, 46),
        Burst = 36,
        Direction = (20, 160),
        Speed = (700, 1700),
        Gravity = new(0, -2600),
        Spin = (-400, 400),
    };

    /// <summary>
    /// OnCreated sets both before Play starts, and Play and Burst rely on them.
    /// </summary>
    Node stage = null!;
    Counter balance = null!;

    protected override float EndBGTransparency => 0;

    protected override bool ClosesWhenTouchedBeside => false;

    protected override void OnCreated()
    {
        TurnWithWindow();
        // Stays locked until the end of Play, so the player cannot leave in the middle of the
        // animation.
        AllowedToClose = false;
        Node.Add<HideBannerWhenEnable>();
        new FestiveBackdrop(0xFFE0509C).ShowBehind(this);
        stage = WindowRect.Part("Stage", Middle(), (1000, 1200));
        WindowRect.Add(new CardFit(stage, stage.Size));
        stage.Shine(Middle(up: 100));
        // The player's balance holds the coins already, so the counter is told how many are still
        // to come; the flight in Play brings it to the full balance.
        balance = WindowRect.PrizeCounter(TopLeft(36, 30), toCome: coins).Opaque();
        this.Run(Play());
    }

    /// <summary>
    /// Swings back slowly, then strikes in 0.1 seconds. Sound and shake wait for the blow, but the
    /// caller does not wait for the shake to end.
    /// </summary>
    static IEnumerator Strike(Node hammer, Node pig, float pitch)
    {
        yield return hammer.TurnTo(-35, 0.3).Ease(Ease.OutCubic);
        yield return hammer.TurnTo(40, 0.1).Ease(Ease.InQuad);
        Sound.Play("Land", pitch: pitch);
        pig.ShakeRotation(7, 0.3, vibrato: 20);
    }

    IEnumerator Play()
    {
        // Uses the coins paid, because BreakBank has already set the stored balance to 0. At least
        // 1 is taken as the capacity to avoid dividing by zero; as many coins as the capacity, or
        // more, show the full pig.
        var pig = stage.Picture(
            Pig.PictureOf(coins / (float)Math.Max(1, PiggyBankManager.GetCapacity())), Middle(up: 80), PigSize).Node;
        var hammer = stage.Picture("Icons/Hammer", Middle(330, 280), 340).Node;
        // Set before the first strike, because the hammer turns around this point.
        hammer.Pivot = new(0.85f, 0.15f);
        yield return Wait.Seconds(0.3);
        yield return Strike(hammer, pig, 1);
        // Added to the pig and not to the stage, so the crack shakes with it and goes when it is
        // destroyed.
        pig.Picture("PiggyBank/Crack", Middle(), PigSize);
        yield return Strike(hammer, pig, 1.3f);
        pig.Destroy();
        hammer.Destroy();
        var pile = Burst();
        yield return Wait.Seconds(0.5);

        pile.FlyTo(balance, CurrencyController.GetBalance(), pieces: 16);
        stage.Button(Skin.Green, "CONTINUE", Bottom(20), CloseWindow, 600, 170).Node.PopIn();
        AllowedToClose = true;
    }

    /// <summary>
    /// Puts the halves and the pile where the pig was, and returns the pile so that Play can send
    /// it to the counter.
    /// </summary>
    Node Burst()
    {
        // The side mirrors the movement: the left half goes 210 to the left and turns by 24, the
        // right one 210 to the right and turns by -24.
        foreach (var (picture, side) in new[] { ("PiggyBank/PigLeft", -1), ("PiggyBank/PigRight", 1) })
        {
            var half = stage.Picture(picture, Middle(up: 80), PigSize).Node;
            half.MoveBy(new(side * 210, -50), 0.45).Ease(Ease.OutBack);
            half.TurnTo(side * -24, 0.45).Ease(Ease.OutBack);
            half.ScaleTo(0.7f, 0.45);
        }

        var pile = stage.Picture("UI/coins_4", Middle(up: 40), 520).Node;
        pile.PopIn();
        pile.Fountain(Resources.Picture("Icons/Coin")!);
        pile.Burst(Skin.Gold.Top, 1000);
        stage.Title($"+{coins:N0}", Middle(up: -280), 170, Palette.Night).Node.PopIn(0.1);
        shards.PlayAt(stage, pile.WorldPosition);
        Node.Confetti();
        Sound.Play("Tear");
        Sound.Play("Fanfare");
        return pile;
    }
}
