/*
 * Draws one reward card and turns taps on it into claims, offers or hints. OnCreated builds the
 * parts once, and UpdateState then switches them between locked, claimable and claimed, so it
 * needs a created card. Both the Claim button and the card itself lead to OnTap, which decides by
 * the state that was last set. A claim only calls onClaim; the card looks claimed when the owner
 * calls UpdateState again.
 */
using Kestrane.Game.Core.Rewards.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens;

/// <summary>One reward of a tier on its card: locked, ready to be claimed, or claimed.</summary>
sealed class BattlePassRewardVis(BattlePassRewardItem reward, bool isPremium, Action onClaim) : Component
{
    public const float Width = 396;
    public const float Height = 166;

    static readonly FramedPanel lockedCard =
        new FramedPanel(0xFFF4F8FF, 0xFFC3D6FF) { Corner = 36, RimWidth = 7 }.WithRim(PassLook.Theme.Skin);

    static readonly FramedPanel claimedCard = lockedCard with { Top = 0xFF6F93EA, Foot = 0xFF5578D6, RimTop = 0xFF8FB0F5 };
    static readonly FramedPanel premiumCard = PassLook.PremiumCard with { RaysAt = new(0.24f, 0.5f) };
    static readonly FramedPanel claimedPremiumCard = PassLook.PremiumCard with { Top = 0xFF9A52C8, Foot = 0xFF7034AC };
    static readonly FramedPanel claimableCard = new(Palette.White, 0xFFDDFFD0)
    {
        RimTop = 0xFFB5FF9A,
        RimFoot = Skin.Green.Foot,
        Lip = Skin.Green.Lip,
        Corner = 36,
        RimWidth = 7,
    };

    Image card = null!;
    Image glow = null!;
    Image icon = null!;
    Label amount = null!;
    Label label = null!;
    Node claimButton = null!;
    Node tick = null!;
    Node padlock = null!;
    bool canClaim;
    bool isReceived;
    bool isClaimInFlight;

    /// <summary>The shared screens lead from a locked premium reward to the offer; the game's own pass does not.</summary>
    public bool PassesLockedPremiumTaps { get; init; }

    /// <summary>
    /// Received wins over receivable, so (true, true) shows a claimed card without a button. The
    /// call also ends the wait that a claim began: without it, further taps on a claimable card do
    /// nothing.
    /// </summary>
    public void UpdateState(bool received, bool receivable)
    {
        (isClaimInFlight, isReceived, canClaim) = (false, received, receivable && !received);
        // A premium card has no claimable panel of its own; there the glow and the button alone
        // show that it can be claimed.
        card.Painting = (isPremium, received) switch
        {
            (true, true) => claimedPremiumCard,
            (true, false) => premiumCard,
            (false, true) => claimedCard,
            _ => canClaim ? claimableCard : lockedCard,
        };
        glow.Enabled = claimButton.ActiveSelf = canClaim;
        tick.ActiveSelf = received;
        padlock.ActiveSelf = !received && !canClaim;
        // The label lies where the Claim button does, so it shows only while the card is locked.
        label.Node.ActiveSelf = padlock.ActiveSelf;
        icon.Color = Palette.White.Fade(received ? 0.6f : 1);
        // Alone on a claimed card, the amount sits at mid-height; otherwise it moves up, by 42
        // over the button or by 18 over the label.
        amount.Node.Position = received ? new(42, 0) : new(84, canClaim ? 42 : 18);
        amount.FontSize = canClaim ? 48 : 58;
        amount.Outline = new(isPremium ? PassLook.Premium.Lip : canClaim ? Skin.Green.Lip : PassLook.Theme.Skin.Lip, 0.1f);
    }

    public void PlayClaimAnimation() => Node.PunchScale(0.2f, 0.3, vibrato: 2, elasticity: 0.5f);

    protected override void OnCreated()
    {
        var face = Node.Part("Face", Fill());
        glow = face.Plate(Plate.Flat(0x66C6FF9A) with { Corner = 46 }, at => at.Fill(-10, -10, -10, -18));
        card = face.Framed(lockedCard, Fill());
        icon = face.Icon(PassRewardLooks.IconOf(reward), Left(20), 146);
        // An amount of 0 is shown as x1.
        amount = face.Outlined($"x{Math.Max(1, reward.amount)}", Middle(), 58, PassLook.Deep, 170);
        label = face.Text(
            PassRewardLooks.LabelOf(reward), Middle(80, -42), 34, isPremium ? Palette.White : PassLook.Theme.Skin.Lip, 190);
        (label.MinSize, label.Wrap) = (18, false);
        claimButton = face.Button(Skin.Green, "Claim", Middle(84, -32), OnTap, 196, 78).Node;
        tick = face.Tick(Right(20), 68);
        padlock = face.Picture("UI/lock_icon", TopRight(-18, -16), 66).Node;
        Buttons.Pressable(Node, face, OnTap);
    }

    void OnTap()
    {
        // The order matters: with PassesLockedPremiumTaps set, a locked premium chest calls
        // onClaim and does not show its contents.
        if (canClaim)
            Claim();
        else if (PassesLockedPremiumTaps && isPremium && !isReceived)
            onClaim();
        else if (reward.IsChestReward)
            ChestContentTooltip.Show(icon.Node, PassRewardLooks.ContentsOf([reward]));
        else
            (isReceived ? tick : padlock).PunchRotation(18, 0.4);
    }

    // One claim for each tap, until the row has told the new state.
    void Claim()
    {
        if (isClaimInFlight)
            return;
        // Set before onClaim, which may lead to UpdateState at once. Set afterwards, it would undo
        // that reset and leave the card blocked.
        isClaimInFlight = true;
        PlayClaimAnimation();
        onClaim();
    }
}
