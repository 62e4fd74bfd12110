/*
 * Lets the player pick an avatar from a grid that a coroutine fills row by row. A tap runs
 * OnAvatarSelected, which stores the id in PlayerProfile; the signal raised there redraws the
 * portrait, and ShowChoice marks the cells anew. The stored id is the only record of the choice,
 * so the Save button has nothing to write and just closes the window.
 */
using System.Collections;

namespace Kestrane.Game.Core.Player.Profile.Screens;

/// <summary>The choice of avatars, and the way to another name. A choice holds at once; there is nothing to confirm.</summary>
public sealed class EditProfilePopup : ProfileWindow
{
    const int Columns = 5;
    const float CellSize = 152;
    const float Spacing = 6;
    /// <summary>
    /// Five cells with their spacing take 5 * (152 + 6) = 790, and 40 for the margins makes 830.
    /// The grid's inset of 18 a side leaves 794, enough for five cells and four gaps (784).
    /// </summary>
    const float GridSize = Columns * (CellSize + Spacing) + 40;

    readonly List<AvatarItemUI> cells = [];

    protected override void OnCreated()
    {
        var avatars = AvatarProvider.LoadAllAvatars();
        // Stored before the portrait and the cells are built, so that both start from a real
        // choice. Without avatars the id stays empty.
        if (PlayerProfile.SelectedAvatarId == "" && avatars.Count > 0)
            PlayerProfile.SelectedAvatarId = AvatarProvider.GetDefaultAvatarId();

        var card = Card("Edit Profile", (940, 1440), (1580, 1000), Theme.Card);
        var portrait = card.Part("Portrait", Middle()).Turns(Top(222, right: -310), Top(340, right: -440));
        portrait.Add(new Orientation_LocalScale(new(1, 1.7f)));
        portrait.Sunburst(Middle(), 330, Palette.Sunlight);
        portrait.PlayerPortrait(Middle(), 200);

        var name = card.Part("Name", Middle(), (600, 116)).Turns(TopRight(55, 164), Top(560, right: -440));
        NamePlate(name, Left(), 470);
        name.RoundButton("Icons/Pencil", Right(), OnEditNamePressed, 116, Plates.Token).Node.Name = "Edit name";

        var tray = card.Plate(Theme.Pill with { Corner = 44 }, Middle(), (GridSize, GridSize)).Node;
        var grid = tray.Turns(Top(356), TopRight(50, 120)).Grid(Fill(18), (CellSize, CellSize), Spacing);
        this.Run(PopulateAvatarGrid(grid.Content, avatars));
        card.Button(Skin.Green, "Save", Middle(), CloseWindow, 460, 150).Node.Turns(Bottom(52), Bottom(70, right: -440));
    }

    // A row in each frame: painting them all at once would hold up the opening.
    IEnumerator PopulateAvatarGrid(Node grid, IReadOnlyList<Picture> avatars)
    {
        foreach (var row in avatars.Chunk(Columns))
        {
            yield return null;
            cells.AddRange(row.Select(avatar =>
                grid.Part(avatar.Name, Middle(), (CellSize, CellSize)).Add(new AvatarItemUI(avatar, OnAvatarSelected))));
            // Repeated after each row, because new cells do not know yet whether they are chosen.
            // With 12 avatars the rows hold 5, 5 and 2 cells.
            ShowChoice();
        }
    }

    void OnAvatarSelected(string avatarId)
    {
        PlayerProfile.SelectedAvatarId = avatarId;
        ShowChoice();
    }

    /// <summary>
    /// Compares with the stored id instead of the tapped one, so the same pass serves new rows and
    /// taps.
    /// </summary>
    void ShowChoice() => cells.ForEach(cell => cell.SetSelected(cell.AvatarId == PlayerProfile.SelectedAvatarId));

    void OnEditNamePressed() => StepAsideFor(new ChangeNamePopup());
}
