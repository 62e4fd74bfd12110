/*
 * Plays a pack opening as one timed sequence in a window. ShowPackOpening opens it and ties the
 * caller's callback to its closing. OnCreated lays out the backdrop, ribbon and pack picture and
 * starts the Play coroutine, which shakes and bursts the picture, gives the results to the card
 * showcase, waits for that to finish and calls ShowSummary. The window only displays the results
 * it is given; opening the pack has to happen before.
 */
using System.Collections;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.Cards.Screens;
using Kestrane.Game.Features.Events.Cards.Screens.Packs;
using Kestrane.Game.Features.Events.Cards.Testers;

namespace Kestrane.Game.Dormant.Features.Events.Cards.Screens.Packs;

/// <summary>
/// A plainer way to show an opened pack, for testers: it shakes and bursts, the cards turn over, a summary follows. The game uses
/// <c>OpenCardPackController</c>.
/// </summary>
sealed class PackOpeningUI(CardPackInstance pack, IReadOnlyList<CardRevealResult> results) : QVWindow
{
    const double ShakeSeconds = 0.5;
    const double BurstSeconds = 0.3;

    protected override float EndBGTransparency => 0;

    protected override bool ClosesWhenTouchedBeside => false;

    protected override double WinSeqOpenLength => 0.3;

    protected override double WinSeqCloseLength => 0.2;

    /// <summary>
    /// The callback runs when the window closes, not when the cards have been shown.
    /// </summary>
    public static void ShowPackOpening(
        CardPackInstance pack, IReadOnlyList<CardRevealResult> results, Action? onComplete = null) =>
        new PackOpeningUI(pack, results).Open().OnClosed.Add(() => onComplete?.Invoke());

    [DebugOption("Card Collection")]
    internal static void OpenPackOnSimpleScreen()
    {
        // The order matters: the collection is set up before its packs are read, and the list
        // pattern takes the last pack and fails on an empty list, so OpenPack gets a real pack. A
        // null result opens no window.
        if (StampCollectionTestController.EnsureInitialized() && StampCollectionUserData.GetUnopenedPacks() is [.., var pack]
            && StampCollectionManager.OpenPack(pack) is { } results)
        {
            ShowPackOpening(pack, results);
        }
    }

    protected override void OnCreated()
    {
        TurnWithWindow();
        CardLooks.BackdropOf(pack.packType).ShowBehind(this);
        WindowRect.Ribbon(CardLooks.Theme.Skin, CardLooks.GetPackTypeName(pack.packType), Top())
            .Node.Parent!.Turns(Top(160), Top(30));
        this.Run(Play(WindowRect.Icon(RewardHelper.GetPackTypeSprite(pack.packType.PackTypeToId()), Middle(), 640)));
    }

    IEnumerator Play(Image wrapper)
    {
        // Lets the window finish its own 0.3 seconds of opening, so the shake starts on a window
        // at rest.
        yield return Wait.Seconds(WinSeqOpenLength);
        yield return wrapper.Node.ShakeRotation(15, ShakeSeconds);
        // The fade is not yielded, so it runs together with the scaling below, which takes the
        // same time and holds the coroutine for both.
        wrapper.FadeTo(0, BurstSeconds);
        yield return wrapper.Node.ScaleTo(1.5f, BurstSeconds);
        wrapper.Node.Burst(Skin.Gold.Top, 700);
        var cards = WindowRect.Part("Cards", Fill())
            .Turns(at => at.Fill(20, 340, 20, 340), at => at.Fill(40, 200, 40, 340))
            .Add(new PackContentsShowcaseController(results));
        cards.StartCardFlyAnimation(null);
        yield return Wait.Until(() => !cards.IsAnimating);
        yield return Wait.Seconds(0.5);
        ShowSummary();
    }

    void ShowSummary()
    {
        var sparks = results.Sum(result => result.sparksEarned);
        var summary = WindowRect.Part("Summary", Bottom(30), (960, 290));
        // With sparks the two titles stand side by side, 240 to each side; without them this one
        // is centred and the other is empty. Two new cards and 30 sparks read "2 New" and "+30
        // Sparks".
        summary.Title($"{results.Count(result => result.isNew)} New", Top(0, right: sparks > 0 ? -240 : 0), 68, width: 460);
        summary.Title(sparks > 0 ? $"+{sparks} Sparks" : "", Top(0, right: 240), 68, width: 460);
        summary.Button(Skin.Green, "Continue", Bottom(), CloseWindow, 560, 160);
        summary.PopIn();
    }
}
