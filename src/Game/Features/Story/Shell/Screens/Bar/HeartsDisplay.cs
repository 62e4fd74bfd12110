using Kestrane.Game.Core.Player.Lives;

namespace Kestrane.Game.Features.Story.Shell.Screens.Bar;

/// <summary>The lives, with the time until the next one or the end of unlimited lives below them.</summary>
sealed class HeartsDisplay(BalanceDisplay display, Label timerText) : Component
{
    static LifeManager Lives => LifeManager.Instance;

    public static BalanceDisplay Build(Node parent, Place place)
    {
        var display = BalanceDisplay.Build(parent, "UI/heart_icon", place, Lives.Lives, OnAddLivesClicked, 240);
        var pill = display.Node.Plate(Plate.Flat(Palette.DeepNight), Bottom(-34), (170, 48)).Node;
        // The focus ring would cross the time out.
        pill.Add(new Canvas { OverridesSorting = true, SortingOrder = FocusRing.OrderOn(parent) + 1 });
        var timer = pill.Text("", at => at.Fill(left: 10, right: 10), 36, Palette.White);
        timer.EvenDigits = true;
        display.Node.Add(new HeartsDisplay(display, timer));
        return display;
    }

    protected override void OnUpdate()
    {
        // They also change without a word, when the premium pass ends.
        if (display.Value != Lives.Lives)
            display.Change(Lives.Lives);
        var isUnlimited = Lives.UnlimitedLives;
        display.Override = isUnlimited ? "∞" : null;
        timerText.Text = LifeManager.FormatTimeRemaining(
            isUnlimited ? Lives.TimeUntilUnlimitedLivesExpiry : Lives.TimeUntilNextLife);
    }

    static void OnAddLivesClicked()
    {
        Log.Info("[HeartsDisplay] Add lives button clicked");
        (Lives.HasLives ? new ShopUI() : (QVWindow)new NoLivesPopup()).Open();
    }
}
