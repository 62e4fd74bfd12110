using System.Collections;
using Kestrane.Game.Core.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>The lobby. It fills at an even pace, and the run can be started once it is full.</summary>
sealed class SurvivalRunFillPopup : QVWindow
{
    const int Columns = 7;
    const int Slots = 20;
    const float Spacing = 116;

    readonly List<SurvivalRunUserIconUI> avatarSlots = [];
    ProgressBar progress = null!;
    PushButton startButton = null!;
    int revealed;

    protected override void OnCreated()
    {
        if (SurvivalRunUserData.FakeUserNicknames.Count == 0)
            SurvivalRunManager.GenerateAndPersistNicknames();
        var card = this.RunCard((940, 1180));
        card.Sunburst(Top(20), 420);
        card.Picture("UI/coins_5", Top(100, right: -170), 230);
        card.Text("Grand Prize", Top(130, right: 140), 46, Palette.White, width: 380).MinSize = 30;
        card.Outlined($"{RunParts.Config.rewardPoolCoins:N0}", Top(186, right: 140), 96, RunParts.Theme.Ink, width: 380);
        card.Text("Finding Players on Your level", Top(350), 46, Palette.White).MinSize = 32;
        progress = card.EventBar(RunParts.Theme, Top(424), 840);
        BuildGrid(card.Plate(RunParts.Theme.Pill with { Corner = 44 }, Top(520), (850, 390)).Node);
        startButton = card.Button(Skin.Green, "Start", Bottom(56), SurvivalRunCoordinator.Instance.OnLobbyStartClicked);
        startButton.Interactable = false;
        OnClosing.Add(this.Run(FillLobby()).Stop);
    }

    // The player sits in the middle.
    void BuildGrid(Node grid)
    {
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
        avatarSlots.Sort((a, b) => a.Node.Position.Length().CompareTo(b.Node.Position.Length()));
        player.SetupPlayer();
        player.Node.BringToFront();
    }

    IEnumerator FillLobby()
    {
        var coordinator = SurvivalRunCoordinator.Instance;
        for (Show(coordinator.LobbyFill); coordinator.LobbyFill < 1; Show(coordinator.LobbyFill))
        {
            yield return null;
            coordinator.LobbyFill = Math.Min(1, coordinator.LobbyFill + Time.Delta / RunParts.Config.lobbyFillDurationSeconds);
        }
        startButton.Interactable = true;
        startButton.Node.Glitter();
        Sound.Play("Chime");
    }

    void Show(float fill)
    {
        var total = RunParts.Config.totalUsersRequired;
        var found = (int)MathF.Round(fill * total);
        (progress.Value, progress.Text) = (fill, $"{found}/{total}");
        var due = (int)MathF.Round((float)found / total * Slots);
        if (due > revealed)
            Sound.Play("Flip", 0.5f, 0.9f + fill * 0.5f);
        for (; revealed < due; revealed++)
        {
            avatarSlots[revealed].SetupRival(RunParts.RivalName(revealed));
            avatarSlots[revealed].Node.PopIn();
        }
    }
}
