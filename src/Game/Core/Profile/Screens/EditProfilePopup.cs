/*
 * Shows a grid of avatars and stores a tapped one in PlayerProfile at once, so the Save button
 * only closes the window. OnCreated fills the ticks by avatar name, and ShowChoice matches them
 * against the stored id, at the start and after each tap.
 */
using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Core.Profile.Screens;

/// <summary>The choice of avatars, and the way to another name. A choice holds at once; there is nothing to confirm.</summary>
public sealed class EditProfilePopup : ProfileWindow
{
    const float CellSize = 190;

    /// <summary>
    /// Keyed by avatar name, which is also the id that is stored, so names have to be unique: a
    /// second one would replace the first one's tick.
    /// </summary>
    readonly Dictionary<string, Node> ticks = [];

    protected override void OnCreated()
    {
        var avatars = AvatarProvider.LoadAllAvatars();
        // Done before the portrait and the ticks are made, so that both start from a stored
        // choice. With no avatars the id stays empty.
        if (PlayerProfile.SelectedAvatarId == "" && avatars.Count > 0)
            PlayerProfile.SelectedAvatarId = AvatarProvider.GetDefaultAvatarId();

        var card = this.EventCard(Theme, "Edit Profile", (940, 1340));
        card.PlayerPortrait(TopLeft(50, 120), 200);
        NamePlate(card, TopLeft(275, 162), 480);
        card.RoundButton("Icons/Pencil", TopRight(50, 162), () => StepAsideFor(new ChangeNamePopup()), 116, Plates.Token)
            .Node.Name = "Edit name";

        var grid = card.Plate(Theme.Pill with { Corner = 44 }, Top(350), (850, 750)).Node.Grid(Fill(8), (CellSize, CellSize), 12);
        foreach (var avatar in avatars)
            AddCell(grid.Content, avatar);
        ShowChoice();
        card.Button(Skin.Green, "Save", Bottom(50), CloseWindow, 460, 150);
    }

    void AddCell(Node grid, Picture avatar)
    {
        var cell = grid.Part(avatar.Name, Middle(), (CellSize, CellSize));
        var ring = cell.Portrait(avatar, Middle(), CellSize - 20).Node.Parent!;
        ticks[avatar.Name] = ring.Tick(BottomRight(-8, -8));
        Buttons.Pressable(cell, ring, () =>
        {
            PlayerProfile.SelectedAvatarId = avatar.Name;
            // Goes through all ticks, so the former choice loses its tick as the new one gains it.
            ShowChoice();
            ticks[avatar.Name].PopIn();
        });
    }

    void ShowChoice()
    {
        foreach (var (id, tick) in ticks)
            tick.ActiveSelf = id == PlayerProfile.SelectedAvatarId;
    }
}
