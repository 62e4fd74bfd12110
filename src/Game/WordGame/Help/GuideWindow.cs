using Kestrane.Game.Core.Analytics;
using Kestrane.Game.Core.Boosters;
using Kestrane.Game.Core.Configuration;

namespace Kestrane.Game.WordGame.Help;

/// <summary>Shows a booster that is new to the player: only its button shines, until they use it or touch something else.</summary>
sealed class GuideWindow(BoosterButton button) : LiftingWindow
{
    protected override void OnCreated()
    {
        base.OnCreated();
        var (name, text) = button.Type switch
        {
            BoosterType.Spatula => ("Hint", "Tap to reveal a letter in an unsolved word!"),
            BoosterType.Hand => ("Hand", "Tap to pick any cell and reveal its letter!"),
            _ => ("Wand", "Tap to reveal multiple letters across the board!"),
        };
        var card = Lift(button.Node.Parent!).Card(name, (860, 320), Top(-520));
        card.Text(text, Top(130), 48, lines: 2);
        var place = Lift(button.Node);
        BoosterButton.Build(place, button.Type, Middle(), Use);
        var hand = place.Picture("Icons/Hand", Top(-10, right: -17), 170).Node;
        hand.Rotation = 180;
        hand.MoveBy(new(0, 30), 0.6).Ease(Ease.InOutSine).Yoyo();

        // The old interface shows its only one until it is used.
        if (!ExperimentHelper.IsUpdate2026Enabled())
            return;
        BoosterPrefs.SetBoosterFtueSeen(button.Type);
        GameAnalyticsEvents.SendView("booster_ftue", BoosterManager.GetBoosterAnalyticsName(button.Type));
    }

    void Use()
    {
        CloseWindow();
        button.Use();
    }
}
