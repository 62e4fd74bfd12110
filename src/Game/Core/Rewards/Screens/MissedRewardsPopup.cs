namespace Kestrane.Game.Core.Rewards.Screens;

/// <summary>Tells of rewards that were granted while the player was not looking. They wait for the home screen.</summary>
public sealed class MissedRewardsPopup(IReadOnlyList<RewardItem> rewards) : QVWindow
{
    static readonly PerGame<List<RewardItem>> pending = new(() => []);

    public static bool HasPending => pending.Value.Count > 0;

    protected override float EndBGTransparency => 0.8f;

    /// <summary>A popup with all that waits, not yet opened; null when nothing does.</summary>
    public static MissedRewardsPopup? ConsumePending()
    {
        var popup = HasPending ? new MissedRewardsPopup(pending.Value) : null;
        pending.Value = [];
        return popup;
    }

    internal static void Enqueue(IEnumerable<RewardItem> items) => pending.Value.AddRange(items);

    protected override void OnCreated()
    {
        var gridHeight = rewards.Count switch { <= 3 => 360, <= 6 => 680, _ => 980 };
        var panel = Card("Missed Rewards", (960, gridHeight + 520), look: new(0xFF5B2FC0, 0xFF2C1670, Skin.Violet));
        panel.Text("You had not claimed these, so we kept them for you.", Top(130), 44, Palette.White, 820, lines: 2);
        panel.Part("Grid", Top(270), (880, gridHeight))
            .Add(new RewardDisplay { AdjustGridLayout = true, AnimDelay = 0.08 })
            .ShowWithDelay(RewardHelper.ConvertRewards(rewards), 0.2);
        panel.Button(Skin.Green, "COLLECT", Bottom(50), CloseWindow, 520, 160);
        OnClosed.Add(RewardHelper.OnRewardPopupDismissed.Raise);
        Sound.Play("Gift");
    }
}
