using Kestrane.Game.Core.Player.Profile;

namespace Kestrane.Game.Dormant.Core.Player.Profile.Screens;

/// <summary>
/// The nickname in a field with one button beside it, which reads "Edit" or "Save". It stores the text as typed. The game uses
/// <c>ChangeNamePopup</c>.
/// </summary>
public sealed class EditUsernameScript : Component
{
    TextField field = null!;
    PushButton button = null!;

    protected override void OnCreated()
    {
        field = Node.Field("Your name", Left(), width: Node.Width - 260);
        field.Limit = PlayerProfile.NicknameLimit;
        button = Node.Button(Skin.Green, "Edit", Right(), OnPressed, 240, 110);
        EnterDisplayMode();
    }

    void OnPressed()
    {
        if (field.IsReadOnly)
            EnterEditMode();
        else
            SaveUsername();
    }

    void EnterEditMode()
    {
        (field.IsReadOnly, button.Label.Text) = (false, "Save");
        field.Focus();
    }

    void SaveUsername()
    {
        PlayerProfile.Nickname = field.Text;
        EnterDisplayMode();
    }

    void EnterDisplayMode() => (field.Text, field.IsReadOnly, button.Label.Text) = (PlayerProfile.Nickname, true, "Edit");
}
