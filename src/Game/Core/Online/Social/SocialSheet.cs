/*
 * Shows the message with a button to agree and one to cancel, and passes the choice to the
 * callback from SocialPlatform, which then acts or reports a cancellation. Whenever a sheet is
 * enabled or disabled, it also signals whether the game is visible.
 */
namespace Kestrane.Game.Core.Online.Social;

/// <summary>Previews an action in the player's name and asks for confirmation.</summary>
sealed class SocialSheet(string title, string picture, string message, string yes, Action<bool> answer) : QVWindow
{
    /// <summary>
    /// Going back counts as cancelling, so the requester still gets its answer.
    /// </summary>
    public override void OnAndroidBackButtonPressed() => Answer(false);

    protected override void OnCreated()
    {
        var card = Card(title, (900, 1180));
        card.Part("Picture", Top(124), (800, 370)).Showcase(picture);
        var preview = card.Plate(Plates.Inset, Top(520), (800, 230)).Node;
        preview.Text(message, Fill(24), 44, lines: 4);
        card.Button(Skin.Green, yes, Bottom(230), () => Answer(true), 640, 160);
        card.Button(Skin.Violet, "Cancel", Bottom(50), () => Answer(false), 640, 150);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        TellWhetherGameIsShown();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        TellWhetherGameIsShown();
    }

    // The next sheet may open before this one has disappeared.
    static void TellWhetherGameIsShown() => SocialPlatform.OnGameShown.Raise(Find.First<SocialSheet>() is null);

    void Answer(bool agrees)
    {
        // Ignores input once the sheet is no longer showing, so that a second tap cannot answer
        // twice.
        if (!IsShowing)
            return;
        // Closes before answering, since the callback may go on to open another window.
        CloseWindow();
        answer(agrees);
    }
}
