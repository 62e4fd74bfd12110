namespace Kestrane.Game.Core.Player.Profile.Screens;

/// <summary>
/// Lets the player edit their name right on the profile's name plate. However the editing ends, a name is kept.
/// </summary>
sealed class ProfilePopupKqe : Component
{
    Label nameText = null!;
    TextField nameInputField = null!;
    bool isEditing;

    protected override void OnCreated()
    {
        nameText = Node.GetBelow<Label>()!;
        nameText.Node.Fill(left: 24, right: 96);
        nameInputField = Node.Part("InlineNameInput", at => at.Fill(left: 24, right: 96)).Add(new TextField
        {
            Limit = PlayerProfile.NicknameLimit,
            Accepts = PlayerNameManager.ValidateNameCharacter,
        });
        nameInputField.CopyStyle(nameText);
        nameInputField.OnEnded.Add(_ => EndEditing(), this);
        nameInputField.Node.Hide();
        Node.RoundButton("Icons/Pencil", Right(4), OnEditClicked, 96, Plates.Token).Node.Name = "Rename";
    }

    protected override void OnDisabled() => EndEditing();

    void OnEditClicked()
    {
        if (isEditing)
            return;
        isEditing = true;
        nameText.Node.Hide();
        nameInputField.Node.Show();
        nameInputField.Text = PlayerProfile.Nickname;

        // The tap that has just ended would take the focus away again.
        this.Schedule(0, () =>
        {
            nameInputField.Focus();
            nameInputField.Select(nameInputField.Text.Length, nameInputField.Text.Length);
        });
    }

    void EndEditing()
    {
        if (!isEditing)
            return;
        isEditing = false;
        if (!string.IsNullOrWhiteSpace(nameInputField.Text))
        {
            PlayerNameManager.SaveFromSettings(nameInputField.Text);
            SaveFileManager.SaveNow();
        }
        nameInputField.Node.Hide();
        nameText.Node.Show();
    }
}
