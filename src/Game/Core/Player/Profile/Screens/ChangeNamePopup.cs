/*
 * Edits the nickname in a text field that starts with the stored one. The Enter key and the Save
 * button both end in OnSavePressed, which writes to PlayerProfile and closes the window; name
 * plates elsewhere follow through OnNicknameChanged.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Core.Player.Profile.Screens;

/// <summary>Asks for another nickname. A blank one leaves the old.</summary>
public sealed class ChangeNamePopup : ProfileWindow
{
    TextField field = null!;

    protected override void OnCreated()
    {
        var card = this.EventCard(Theme, "Change Name", (900, 860));
        card.Sunburst(Top(10), 540, Skin.Gold.Top).Node.SendToBack();
        card.PlayerPortrait(Top(140), 280);
        field = card.Field("Your name", Top(470), width: 720);
        (field.Limit, field.Text) = (PlayerProfile.NicknameLimit, PlayerProfile.Nickname);
        field.OnEntered.Add(_ => OnSavePressed(), this);
        card.Button(Skin.Green, "Save", Bottom(60), OnSavePressed, 460, 150);
        OnFinishOpen.Add(field.Focus);
    }

    void OnSavePressed()
    {
        // Trimmed before storing, so "  Ann " becomes "Ann". A blank text skips the setter, so no
        // change is raised.
        if (!string.IsNullOrWhiteSpace(field.Text))
            PlayerProfile.Nickname = field.Text.Trim();
        CloseWindow();
    }
}
