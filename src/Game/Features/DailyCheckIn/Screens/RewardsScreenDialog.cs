/*
 * Shows one or two reward tiles and a button that closes the window and calls back. ShowRewards
 * may come before or after creation: OnCreated draws whatever is stored, and a later call redraws
 * at once.
 */
namespace Kestrane.Game.Features.DailyCheckIn.Screens;

/// <summary>
/// Shows what the player gets for coming today. The caller sets the rewards first, and pays when it is collected.
/// </summary>
[DialogSlot(DialogType.DailyCheckInReward)]
public sealed class RewardsScreenDialog : Dialog
{
    DailyCheckInRewardInfo reward = new();
    Action? onCollect;
    /// <summary>
    /// Null until OnCreated has run, which tells ShowRewards whether there is anything to redraw.
    /// </summary>
    Node? rewardsLayout;

    public void ShowRewards(DailyCheckInRewardInfo rewardInfo, Action? onCollect)
    {
        (reward, this.onCollect) = (rewardInfo, onCollect);
        if (rewardsLayout is not null)
            ShowItems();
    }

    protected override void OnCreated()
    {
        var card = Card("Today's Rewards", (900, 860), look: CardLook.Violet);
        rewardsLayout = card.Part("Rewards", Top(140), (800, 440));
        rewardsLayout.Add(new StackLayout { Spacing = 40, Align = Align.Middle });
        card.Button(Skin.Green, "Claim", Bottom(60), OnCollectButtonClicked);
        ShowItems();
    }

    [GalleryPage("Check-in: rewards")]
    static void Page(Node page) =>
        page.Button(Skin.Gold, "Show it", Top(140), () =>
        {
            var dialog = new RewardsScreenDialog();
            // Without a callback the button only closes the window, so the gallery pays nothing.
            dialog.ShowRewards(new() { amount = 50, secondaryAmount = 20 }, onCollect: null);
            dialog.Show();
        });

    void ShowItems()
    {
        // The old tiles must go first, or a second call would add to them.
        rewardsLayout!.DestroyChildren();
        Add(reward.amount);
        if (reward.HasSecondaryReward)
            Add(reward.secondaryAmount);

        void Add(int amount) =>
            rewardsLayout.Part("Reward", Middle(), (360, 440)).Add<RewardScreenItem>().Setup("Icons/Coin", amount);
    }

    void OnCollectButtonClicked()
    {
        Sound.Play("Coins");
        Close();
        // Payment hangs on this call alone; closing the window in another way does not reach it.
        onCollect?.Invoke();
    }
}
