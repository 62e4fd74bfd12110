/*
 * Shows the lobby filling up with rivals around the player and then unlocks the start button.
 * OnCreated builds the card and the grid and starts FillLobby, which raises the coordinator's
 * LobbyFill frame by frame. Show turns that fraction into the bar, the count and the number of
 * revealed icons. The fraction lives in the coordinator, so a reopened lobby goes on from where it
 * was.
 */
using System.Collections;
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>The lobby. It fills at an even pace, and the run can be started once it is full.</summary>
sealed class SurvivalRunFillPopup : QVWindow
{
    const int Columns = 7;
    const int Slots = 20;
    const float Spacing = 116;

    readonly List<SurvivalRunUserIconUI> avatarSlots = [];
    Label status = null!;
    ProgressBar progress = null!;
    PushButton startButton = null!;
    int revealed;

    protected override void OnCreated()
    {
        // Has to come before FillLobby starts, because Show looks up rival names as it reveals
        // icons.
        if (SurvivalRunUserData.FakeUserNicknames.Count == 0)
            SurvivalRunManager.GenerateAndPersistNicknames();
        var (top, foot) = this.RunCard(RunParts.BannerHeight + 220, 610);
        top.SeaBanner("banner_day").Tab("UI/coins_4", "Grand Prize", $"{RunParts.Config.rewardPoolCoins:N0}", Bottom(-56));
        status = top.Text("Finding Players on Your level", Bottom(80), 46, Palette.White);
        status.MinSize = 36;
        progress = top.EventBar(RunParts.Theme, Bottom(), EventCards.BlockWidth);
        BuildGrid(foot.Plate(RunParts.Theme.Pill with { Corner = 44 }, Top(), (EventCards.BlockWidth, 400)).Node);
        startButton =
            foot.Button(Skin.Green, "Start", Bottom(), SurvivalRunCoordinator.Instance.OnLobbyStartClicked, height: 170);
        startButton.Interactable = false;
        // Stops the filling with the window; LobbyFill keeps the value it had.
        OnClosing.Add(this.Run(FillLobby()).Stop);
    }

    // The player sits in the middle.
    void BuildGrid(Node grid)
    {
        // Makes one cell more than Slots, for the player: 21 cells are 3 rows of 7. Cell 10 has
        // column 3 and row 1, which puts it at (0, 0).
        for (var cell = 0; cell <= Slots; cell++)
        {
            var place = Middle((cell % Columns - Columns / 2) * Spacing, (1 - cell / Columns) * (Spacing + 4));
            grid.Plate(Plate.Flat(Palette.White.Fade(0.1f)), place, (92, 92));
            var icon = SurvivalRunUserIconUI.Build(grid, place, 104);
            icon.Node.Hide();
            avatarSlots.Add(icon);
        }
        var player = avatarSlots[Slots / 2];
        avatarSlots.Remove(player);
        // Rivals appear in list order, so sorting by distance fills the lobby outwards from the
        // player.
        avatarSlots.Sort((a, b) => a.Node.Position.Length().CompareTo(b.Node.Position.Length()));
        player.SetupPlayer();
        player.Node.BringToFront();
    }

    IEnumerator FillLobby()
    {
        var coordinator = SurvivalRunCoordinator.Instance;
        // The first Show runs before any waiting and reveals at once those who had come before.
        for (Show(coordinator.LobbyFill); coordinator.LobbyFill < 1; Show(coordinator.LobbyFill))
        {
            yield return null;
            coordinator.LobbyFill = Math.Min(1, coordinator.LobbyFill + Time.Delta / RunParts.Config.lobbyFillDurationSeconds);
        }
        startButton.Interactable = true;
        status.Text = "Everyone is here!";
        startButton.Node.Glitter();
        startButton.Node.Bump();
        startButton.Sheen();
        Sound.Play("Chime");
        foreach (var icon in avatarSlots)
            icon.Cheer(delay: Math.Abs(icon.Node.Position.X) / Spacing * 0.07);
    }

    void Show(float fill)
    {
        var total = RunParts.Config.totalUsersRequired;
        var found = (int)MathF.Round(fill * total);
        (progress.Value, progress.Text) = (fill, $"{found}/{total}");
        // Scales the crowd down to the icons: with 100 users and a fill of 0.5, found is 50 and
        // due is 10.
        var due = (int)MathF.Round((float)found / total * Slots);
        if (due > revealed)
            Sound.Play("Bubble", 0.6f, 0.8f + fill * 0.6f);
        // Goes on from the last revealed icon, so none is set up twice.
        for (; revealed < due; revealed++)
        {
            avatarSlots[revealed].SetupRival(RunParts.RivalName(revealed, $"Player{revealed + 1}"));
            avatarSlots[revealed].Node.PopIn();
        }
    }
}
