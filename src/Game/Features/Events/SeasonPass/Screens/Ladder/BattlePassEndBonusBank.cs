/*
 * Fills the ladder's closing panel with the bonus bank. The base class calls Build once to create
 * the parts and then RefreshDisplay, which reads the manager's Config, the premium state and the
 * banked coins. Later changes show only when RefreshDisplay is called again, and Config must be
 * loaded each time. Subclasses can change the word for the points through Unit.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>The end of the ladder: what the bank has gathered, and how it works. It glitters when it has gained.</summary>
class BattlePassEndBonusBank(Action onClick) : BattlePassEnd(onClick)
{
    static readonly SKColor lilac = 0xFFE4D8FF;

    Node bag = null!;
    Node padlock = null!;
    Label heading = null!;
    Label rule = null!;
    Label capacity = null!;
    Label opening = null!;
    Label payout = null!;
    ProgressBar banked = null!;
    /// <summary>
    /// -1 until the first refresh, so that opening the screen with a filled bank does not count as
    /// a gain.
    /// </summary>
    int lastKnownBonusTiers = -1;

    /// <summary>What the texts call the points.</summary>
    protected virtual string Unit => "Keys";

    public override void RefreshDisplay()
    {
        // Lets the base class switch the panel's button off once the premium pass is owned.
        base.RefreshDisplay();
        var config = BattlePassManager.Config!;
        Describe(config);
        // The bar shows the share of the cap: 150 of 600 coins gives 0.25. The cap counts as at
        // least 1, so a cap of 0 does not divide by zero.
        var coins = BattlePassUserData.GetBankedCoins(config);
        (banked.Text, banked.Value) = ($"Banked Coins: {coins:N0}", (float)coins / Math.Max(1, config.maxBonusCoins));
        // The bar and the opening text take the same corner of the panel, so the premium state
        // shows one and hides the other.
        banked.Node.ActiveSelf = payout.Node.ActiveSelf = BattlePassManager.HasPremiumPass;
        padlock.ActiveSelf = opening.Node.ActiveSelf = !BattlePassManager.HasPremiumPass;

        var bonusTiers = BattlePassUserData.GetBonusTiers(config);
        // Glitters only for a rise since the last refresh, and only with the bag in sight. The new
        // count is stored either way, so a missed gain is not shown later.
        if (lastKnownBonusTiers >= 0 && lastKnownBonusTiers < bonusTiers && bag.IsActive)
            bag.Glitter();
        lastKnownBonusTiers = bonusTiers;
    }

    protected override void Build(Node panel)
    {
        bag = panel.Sunburst(TopLeft(10, 4), 300, Palette.Sunlight).Node.Picture("UI/coins_5", Middle(), 270).Node;
        padlock = panel.Picture("UI/lock_icon", TopRight(-16, -20), 96).Node;
        heading = panel.Outlined("", TopRight(50, 44), 70, PassLook.Premium.Lip, 600);
        heading.Color = 0xFFFFEFA8;
        banked = panel.EventBar(PassLook.Theme, TopRight(50, 156), 600, height: 84);
        opening = panel.Text("Opens with the Premium Pass", TopRight(50, 146), 46, Palette.White, 600, lines: 2);
        rule = panel.Text("", Top(292), 40, Palette.White, 910, lines: 2);
        capacity = panel.Text("", Top(404), 36, lilac, 910);
        payout = panel.Text("Bonus Bank Coins will be rewarded when the Season ends.", Top(452), 36, lilac, 700, lines: 2);
        capacity.Face = payout.Face;
        banked.Label.MinSize = opening.MinSize = rule.MinSize = capacity.MinSize = payout.MinSize = 30;
    }

    void Describe(BattlePassConfig config)
    {
        // Reaching the last tier is not enough: without the premium pass the heading and the rule
        // stay those of a closed bank.
        var isOpen = BattlePassManager.HasPremiumPass && BattlePassManager.CurrentTier >= config.totalTiers;
        // Begins with a number, so that the same words can follow "Every" and "every".
        var earning =
            $"{config.GetAveragePointsPerTier()} {Unit} you earn adds {config.coinsPerBonusTier} Coins to your Bonus Bank";
        heading.Text = isOpen ? "Bonus Bank Unlocked!" : "Bonus Bank";
        rule.Text = isOpen ? $"Every {earning}." : $"After completing all {config.totalTiers} Reward Tiers, every {earning}!";
        capacity.Text = $"The Bonus Bank can hold up to {config.maxBonusCoins:N0} coins.";
    }
}
