/*
 * Builds a card with a bell, title and body on an overlay of its own and slides it in; Leave
 * slides it out again and only then destroys the node.
 */
namespace Kestrane.Game.Core.Online.Notifications;

/// <summary>A reminder that has slid in at the upper edge of the window; a tap sends it away, unless it is to stay.</summary>
sealed class ReminderBanner(Node card) : Component
{
    const float Height = 250;

    public static ReminderBanner Show(IGameNotification notification, Action onTap)
    {
        var canvas = Parts.Overlay("Reminder", Layers.Toasts, turns: true);
        var card = canvas.Plate(Plates.Card with { Corner = 48 }, Top(40), (1000, Height)).Node;
        var bell = card.Plate(Plate.Round(Skin.Violet) with { Corner = 0.25f }, Left(36), (170, 170)).Node.Picture(
            "Icons/Bell", Middle(), 130);
        Write(card.Heading(notification.Title, at => at.Fill(240, 26, 40, 154), 54));
        Write(card.Text(notification.Body, at => at.Fill(240, 94, 40, 22), 42, lines: 2));
        var banner = canvas.Add(new ReminderBanner(card));
        // The combined delegate runs onTap first and then Leave; without ShouldAutoCancel the card
        // stays until other code calls Leave.
        Buttons.Pressable(card, card, notification.ShouldAutoCancel ? onTap + (() => banner.Leave()) : onTap);
        // From makes 310 the start instead of the goal: more than the 250 of the card plus its
        // margin of 40, so it begins out of sight.
        card.MoveYTo(Height + 60, 0.5).Ease(Ease.InBack).Unscaled().From();
        bell.Node.TurnTo(16, 0.12).Delay(0.5).Yoyo(8).Unscaled();
        Sound.Play(Sound.Others.Hint);
        return banner;

        static void Write(Label label) => (label.Align, label.IsVerbatim) = (Align.Left, true);
    }

    public void Leave(double afterSeconds = 0) =>
        card.MoveYTo(Height + 60, 0.3).Ease(Ease.InBack).Delay(afterSeconds).Unscaled().Named("leave").Then(Node.Destroy);
}
