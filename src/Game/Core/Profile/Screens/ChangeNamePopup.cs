/*
 * Lets the player edit the nickname in a field that starts with the current one and takes focus
 * once the window has opened. Only Save writes to PlayerProfile.
 */
using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Core.Profile.Screens;

/// <summary>Asks for another nickname. A blank one leaves the old.</summary>
public sealed class ChangeNamePopup : ProfileWindow
{
    TextField field = null!;

    protected override void OnCreated()
    {
        var card = this.EventCard(Theme, "Change Name", (940, 560));
        card.PlayerPortrait(TopLeft(50, 130), 170);
        field = card.Field("Your name", TopRight(50, 160), width: 640);
        (field.Limit, field.Text) = (PlayerProfile.NicknameLimit, PlayerProfile.Nickname);
        card.Button(Skin.Green, "Save", Bottom(60), OnSavePressed, 460, 150);
        OnFinishOpen.Add(field.Focus);
    }

    void OnSavePressed()
    {
        // Blank input skips the write but still closes the window; " Ann " is stored as "Ann".
        if (!string.IsNullOrWhiteSpace(field.Text))
            PlayerProfile.Nickname = field.Text.Trim();
        CloseWindow();
    }
}
