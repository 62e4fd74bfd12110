/*
 * Shows one friend as a photo, a shortened name and a check mark, whose state InviteFriendsDialog
 * reads and sets. OnCreated makes the parts that Build fills, so Build must come after it.
 */
namespace Kestrane.Game.Core.Online.Social;

/// <summary>A row of the invitation list; a tap toggles its selection.</summary>
public sealed class InviteFriendListItem : Component
{
    const float PhotoSize = 90;
    const int LongestName = 6;

    Photo photo = null!;
    Label nameText = null!;

    /// <summary>Whether the friend is selected.</summary>
    public Toggle ToggleCheck { get; private set; } = null!;

    public void Build(string name, string avatarUrl)
    {
        nameText.Text = Letters.First(name, LongestName);
        // Set before Load, which fetches nothing while the address is empty.
        photo.Url = avatarUrl;
        photo.Load();
    }

    protected override void OnCreated()
    {
        Node.Add(new Image { Painting = Plates.Inset });
        var face = Node.Plate(Plates.Portrait with { RimWidth = 0 }, Left(14), (100, 100)).Node;
        photo = face.Add(new Photo(face.Part("Photo", Middle()).Add(new Image { CatchesTouches = false })));
        photo.SetSize(PhotoSize, PhotoSize);
        photo.SetRealSize(99, 99);
        // In the dialog's cells, 400 units wide, these insets leave 170 for the name.
        nameText = Node.Text("", at => at.Fill(left: 130, right: 100), 44);
        nameText.Align = Align.Left;
        (nameText.IsVerbatim, nameText.Wrap) = (true, false);
        ToggleCheck = Node.CheckMark(Right(18));
    }
}
