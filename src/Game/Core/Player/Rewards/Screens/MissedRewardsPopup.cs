/*
 * Shows rewards that RewardHelper.ShowMissedRewards has queued as news; RegisterMissedRewards
 * names Show as their teller. The window grants nothing: its button only closes it, and closing
 * raises the signal that a reward popup was dismissed.
 */
namespace Kestrane.Game.Core.Player.Rewards.Screens;

/// <summary>Tells of rewards that were granted while the player was not looking.</summary>
public sealed class MissedRewardsPopup(IReadOnlyList<RewardItem> rewards) : QVWindow
{
    const float RoomBesideGrid = 470;

    protected override float EndBGTransparency => 0.8f;

    public static QVWindow Show(IReadOnlyList<RewardItem> rewards)
    {
        Log.Info($"[MissedRewardsPopup] Flushing {rewards.Count} queued reward items from cold start");
        return new MissedRewardsPopup(rewards).Open();
    }

    protected override void OnCreated()
    {
        // The steps follow the rows of three columns: one row up to 3 rewards, two up to 6. Beyond
        // that the height stays, and RewardDisplay shrinks the grid to fit.
        var gridHeight = rewards.Count switch { <= 3 => 390, <= 6 => 740, _ => 1000 };
        var wideWidth = Math.Clamp(rewards.Count * RewardDisplay.Cell.X + 100, 1000, 1720);
        var wideHeight = rewards.Count > 6 ? 980 : 880;
        var card = Card("Missed Rewards", (980, gridHeight + RoomBesideGrid), (wideWidth, wideHeight), CardLook.Violet);
        card.Text("You had not claimed these, so we kept them for you.", Top(116), 44, Palette.White, 820, lines: 2);

        var display = card.Part("Grid", at => at.Fill(40, 244, 40, 220))
            .Add(new RewardDisplay { AdjustGridLayout = true, AnimDelay = 0.08 });
        // Four rewards stand two by two instead of three and one. In the wide layout more than six
        // fill two rows: 9 give (9 + 1) / 2 = 5 columns, so 5 and 4.
        PerLayout<float> columns = new(rewards.Count == 4 ? 2 : 3, rewards.Count > 6 ? (rewards.Count + 1) / 2 : 6);
        var fit =
            OrientationUpdaterKeyData.Whole(() => display.MaxRewardsPerRow, most => display.MaxRewardsPerRow = most, columns);
        display.Node.Add(new OrientationUpdater { AdditionalKeyData = [fit] });
        display.ShowWithDelay(RewardHelper.ConvertRewards(rewards), firstDelay: 0.2);

        card.Button(Skin.Green, "COLLECT", Bottom(46), CloseWindow, 520, 156);
        // Tied to closing and not to the button, so it does not depend on how the window is
        // closed.
        OnClosed.Add(RewardHelper.OnRewardPopupDismissed.Raise);
        Sound.Play("Gift");
    }
}
