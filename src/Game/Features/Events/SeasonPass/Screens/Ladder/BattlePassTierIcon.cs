/*
 * Paints a tier's number on a badge coloured by its state. OnCreated makes the parts with the glow
 * and the bank picture off; SetTier then sets badge, number and bank, while SetCurrentState
 * switches only the glow, so the two can be called in either order.
 */
using Kestrane.Game.Core.Events.LiveEvents.Screens;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>A tier's number on its badge, whose colour goes by bands of ten tiers once the tier is reached.</summary>
class BattlePassTierIcon : Component
{
    protected const int TierThreshold = 10;

    static readonly Skin[] bands = [Skin.Gold, new(0xFFFFB060, 0xFFF5702E, 0xFFA8400A), Skin.Crimson, EventTheme.Shop.Skin];
    static readonly Skin unreached = new(0xFF5A6AB8, 0xFF36438C, 0xFF1B2460);

    Image glow = null!;
    Image badge = null!;
    Label number = null!;
    Image bank = null!;

    /// <summary>
    /// Whole division: tiers 1 to 9 give band 0, and 10 to 19 give band 1.
    /// </summary>
    public virtual int BandOf(int tier) => tier / TierThreshold;

    public void SetTier(int tier, bool isLit = true, bool isMilestone = false)
    {
        // Bands past the end keep the last skin: tier 47 gives 4, clamped to 3. The milestone skin
        // matters only while the badge is unlit.
        var skin = isLit ? bands[Math.Clamp(BandOf(tier), 0, bands.Length - 1)]
            : isMilestone ? EventTheme.Jigsaw.Skin
            : unreached;
        (badge.Painting, number.Text, number.Outline) = (new TierBadge(skin), $"{tier}", new(skin.Lip, 0.1f));
        // Tiers beyond the last one stand for the bank, which shows only with the premium pass.
        bank.Enabled = BattlePassManager.HasPremiumPass && tier > BattlePassManager.TotalTiers;
    }

    public void SetCurrentState(bool isCurrentTier) => glow.Enabled = isCurrentTier;

    protected override void OnCreated()
    {
        glow = Node.Sunburst(Middle(), 260, 0xFFFFE680);
        badge = Node.Part("Badge", Fill()).Add(new Image { CatchesTouches = false });
        number = Node.Outlined("", Fill(14), Node.Width * 0.5f, Palette.Night);
        bank = Node.Picture("Icons/MoneyBag", Middle(), Node.Width * 0.8f);
        glow.Enabled = bank.Enabled = false;
    }
}
