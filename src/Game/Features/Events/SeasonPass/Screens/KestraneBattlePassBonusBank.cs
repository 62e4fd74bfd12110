/*
 * Shows the bonus bank's state on a panel that is built once. OnCreated makes the parts with
 * mostly empty texts and ends with RefreshDisplay, which fills them from BattlePassManager and
 * BattlePassUserData. Nothing here listens for changes, so the owner calls RefreshDisplay when
 * points or the premium pass change. The manager's Config must be loaded by then.
 */
namespace Kestrane.Game.Features.Events.SeasonPass.Screens;

/// <summary>The end of the ladder: what the bank has gathered, and how it works. It glitters when it has gained.</summary>
/// <param name="onLockedTap">What a tap does for a player without the premium pass.</param>
/// <param name="countsKeys">The shared screens call the points keys; the game's own pass, words.</param>
sealed class KestraneBattlePassBonusBank(Action onLockedTap, bool countsKeys) : Component
{
    Node bag = null!;
    Node padlock = null!;
    Label heading = null!;
    Label rule = null!;
    Label capacity = null!;
    Label banked = null!;
    QVButton button = null!;
    /// <summary>
    /// -1 until the first refresh, which therefore only records the count and does not glitter.
    /// </summary>
    int lastKnownBonusTiers = -1;

    public void RefreshDisplay()
    {
        var config = BattlePassManager.Config!;
        var (isPremium, unit) = (BattlePassManager.HasPremiumPass, countsKeys ? "Keys" : "Words");
        // Needs both the premium pass and the last tier: with 30 tiers, tier 30 opens it and tier
        // 29 does not.
        var isOpen = isPremium && BattlePassManager.CurrentTier >= config.totalTiers;
        // Starts with a number, so it fits after both "Every" and "every" below, as in "Every 50
        // Words you earn adds 20 Coins to your Bonus Bank."
        var earning =
            $"{config.GetAveragePointsPerTier()} {unit} you earn adds {config.coinsPerBonusTier} Coins to your Bonus Bank";
        heading.Text = isOpen ? "Bonus Bank Unlocked!" : "Bonus Bank";
        rule.Text = isOpen ? $"Every {earning}." : $"After completing all {config.totalTiers} Reward Tiers, every {earning}!";
        capacity.Text = $"The Bonus Bank can hold up to {config.maxBonusCoins} coins.";
        banked.Text = $"Banked Coins: {BattlePassUserData.GetBankedCoins(config)}";
        // The panel takes taps only while the premium pass is missing, since onLockedTap is all
        // that it can do.
        padlock.ActiveSelf = button.Enabled = !isPremium;

        var bonusTiers = BattlePassUserData.GetBonusTiers(config);
        if (lastKnownBonusTiers >= 0 && lastKnownBonusTiers < bonusTiers && bag.IsActive)
            bag.Glitter();
        // Stored even when the bag is out of sight, so a gain made meanwhile does not glitter
        // later.
        lastKnownBonusTiers = bonusTiers;
    }

    protected override void OnCreated()
    {
        var look = new FramedPanel(0xFF7E3FD8, 0xFF2C1670) { RaysAt = new(0.17f, 0.3f), Corner = 48, RimWidth = 10 };
        var panel = Node.Framed(look, Middle(up: 10), (980, 560)).Node;
        bag = panel.Picture("UI/coins_5", TopLeft(30, 10), 290).Node;
        padlock = panel.Picture("UI/lock_icon", TopRight(-16, -20), 96).Node;
        heading = panel.Outlined("", TopRight(50, 44), 66, PassLook.Premium.Lip, 590);
        heading.Color = 0xFFFFEFA8;
        banked = panel.Plate(PassLook.Theme.Pill, TopRight(50, 156), (590, 90)).Node.Text("", Fill(12), 50, Palette.White);
        rule = panel.Text("", Top(290), 38, Palette.White, 900, lines: 2);
        capacity = panel.Text("", Top(410), 34, 0xFFD8C8FF, 900);
        var payout = panel.Text("Bonus Bank Coins will be rewarded when the Season ends.", Top(462), 34, 0xFFD8C8FF, 900);
        banked.MinSize = rule.MinSize = capacity.MinSize = payout.MinSize = 26;
        button = Buttons.Pressable(Node, panel, onLockedTap);
        // Comes last because it writes to the button as well as to the labels.
        RefreshDisplay();
    }
}
