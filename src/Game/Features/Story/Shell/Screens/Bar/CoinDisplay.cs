/*
 * Listens for coin changes but only marks them, then compares the balance with the shown value
 * once in the late update. Several changes in a frame thus give one arrow and one count.
 */
using Kestrane.Game.Core.Player.Providers;

namespace Kestrane.Game.Features.Story.Shell.Screens.Bar;

/// <summary>
/// Keeps a counter at the player's coins. All changes of one frame become one count, with an arrow that floats away.
/// </summary>
sealed class CoinDisplay(BalanceDisplay display) : Component
{
    const float ArrowTravelDistance = 36;
    const double ArrowDuration = 0.55;

    bool hasChanged;

    public static BalanceDisplay Build(Node parent, Place place, Action? onPlus = null)
    {
        // A null onPlus stays null instead of becoming a handler that only logs; otherwise the log
        // runs first.
        var onAddCoinsClicked =
            onPlus is null ? null : (() => Log.Info("[CoinDisplay] Add coins button clicked - opening shop")) + onPlus;
        var display = BalanceDisplay.Build(parent, "UI/coin_icon", place, GameServices.Coins.Coins, onAddCoinsClicked);
        display.Node.Name = "CoinsContainer";
        display.Node.Add(new CoinDisplay(display));
        return display;
    }

    protected override void OnCreated() => GameServices.Coins.OnCoinsChanged.Add(_ => hasChanged = true, this);

    protected override void OnLateUpdate()
    {
        // Changes that cancel out, such as +50 and -50 in one frame, show nothing.
        if (hasChanged && GameServices.Coins.Coins is var coins && coins != display.Value)
        {
            // Must come before Change, which sets Value to the new coins and would leave no
            // difference to compare.
            SpawnDirectionArrow(coins > display.Value);
            display.Change(coins);
        }
        hasChanged = false;
    }

    void SpawnDirectionArrow(bool increased)
    {
        var arrow = Node.Sign(increased ? Sign.Up : Sign.Down, Middle(up: increased ? -70 : -50), 56);
        arrow.Color = (increased ? Skin.Green.Top : Palette.Badge).Fade(0);
        // The arrow fades in over the first 0.14 s of its 0.55 s trip, then fades out in 0.19 s,
        // about 0.74 s in all.
        arrow.Node.Sequence()
            .Append(arrow.Node.MoveBy(new(0, increased ? ArrowTravelDistance : -ArrowTravelDistance), ArrowDuration)
                .Ease(Ease.OutCubic))
            .Join(arrow.FadeTo(1, ArrowDuration * 0.25))
            .Append(arrow.FadeTo(0, ArrowDuration * 0.35))
            .Then(arrow.Node.Destroy);
    }
}
