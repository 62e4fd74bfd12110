/*
 * Draws one reward card of the ladder and animates its changes of state. OnCreated builds the
 * parts to the measures of CardLayout; UpdateState then compares the new state with the last one,
 * has SetState repaint the card, and plays an animation if the reward was unlocked or claimed in
 * between. Taps on the button and on the card go to OnTap, which claims or leaves the rest to
 * OnIdleTap. Subclasses can replace the layout and the idle tap.
 */
using Kestrane.Game.Core.Player.Rewards.Screens;
using Kestrane.Game.Features.Events.SeasonPass.Host;
using Kestrane.Game.Features.Events.SeasonPass.Seasons;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>
/// One reward of a tier on its card: locked, ready to be claimed, or claimed. A tap on a locked premium reward is passed on like
/// a claim, so that the tier can open the offer.
/// </summary>
class BattlePassRewardVis(BattlePassRewardItem reward, bool isPremium, Action onClaim) : Component
{
    static readonly FramedPanel lockedCard =
        new FramedPanel(0xFFF4F8FF, 0xFFC3D6FF) { Corner = 36, RimWidth = 7 }.WithRim(PassLook.Theme.Skin);

    static readonly FramedPanel claimedCard = lockedCard with { Top = 0xFF6F93EA, Foot = 0xFF5578D6, RimTop = 0xFF8FB0F5 };
    static readonly FramedPanel claimedPremiumCard = PassLook.PremiumCard with { Top = 0xFF9A52C8, Foot = 0xFF7034AC };

    static readonly FramedPanel claimableCard = (lockedCard with { Top = Palette.White, Foot = 0xFFDDFFD0 }).WithRim(Skin.Green);

    Node face = null!;
    Image card = null!;
    Image glow = null!;
    Image icon = null!;
    Label amount = null!;
    Label label = null!;
    Node claimButton = null!;
    Node tick = null!;
    Node padlock = null!;
    Tween? sway;
    /// <summary>
    /// Null until the first UpdateState, so a card that is claimable from the start does not play
    /// the unlocking.
    /// </summary>
    bool? wasLocked;
    bool canClaim;

    protected virtual RewardCardLayout CardLayout => RewardCardLayout.Upright;

    /// <summary>
    /// Taken from the tick's visibility, so it is right only after SetState has run.
    /// </summary>
    protected bool IsReceived => tick.ActiveSelf;

    /// <summary>
    /// From (false, false) to (false, true) plays the unlocking; from there to (true, false) pops
    /// the tick in. Received wins if both are true.
    /// </summary>
    public void UpdateState(bool received, bool receivable)
    {
        // Keeps the old canClaim before the next line overwrites it; the tick's animation depends
        // on it.
        var (couldClaim, isLocked) = (canClaim, !received && !receivable);
        canClaim = receivable && !received;
        // Reads the canClaim field as well as its arguments, so it must follow the assignment
        // above.
        SetState(isLocked, received);
        if (wasLocked == true && canClaim)
            PlayUnlockAnimation();
        else if (couldClaim && received)
            tick.PopIn();
        wasLocked = isLocked;
    }

    public void PlayUnlockAnimation()
    {
        face.PopIn();
        face.Glitter();
    }

    public void PlayClaimAnimation() => Node.PunchScale(0.2f, 0.3, vibrato: 2, elasticity: 0.5f);

    protected override void OnCreated()
    {
        var layout = CardLayout;
        Node.Size = new(layout.Size.Width, layout.Size.Height);
        face = Node.Part("Face", Fill());
        glow = face.Plate(Plate.Flat(0x66C6FF9A) with { Corner = 46 }, at => at.Fill(-10, -10, -10, -18));
        card = face.Framed(lockedCard, Fill());
        icon = face.Icon(PassRewardLooks.GetRewardSprite(reward), Middle(layout.Icon.X, layout.Icon.Y), layout.IconSize);
        // An amount of 0 is shown as x1.
        amount = face.Outlined($"x{Math.Max(1, reward.amount):N0}", Middle(), 60, PassLook.Deep, RewardCardLayout.TextWidth);
        var ink = isPremium ? Palette.White : PassLook.Theme.Skin.Lip;
        label = face.Text(PassRewardLooks.GetRewardLabel(reward), layout.FromTexts(-40), 36, ink, RewardCardLayout.TextWidth);
        (label.MinSize, label.Wrap) = (22, false);
        claimButton = face.Button(Skin.Green, "Claim", layout.FromTexts(-32), OnTap, 214, 84).Node;
        tick = face.Tick(layout.FromTexts(-36), 60);
        padlock = face.Picture("UI/lock_icon", TopRight(-16, -16), 66).Node;
        Buttons.Pressable(Node, face, OnTap);
    }

    /// <summary>A tap on a reward that cannot be claimed.</summary>
    protected virtual void OnIdleTap()
    {
        // OnTap comes here only when nothing can be claimed, so a premium reward that is not
        // received is a locked one.
        if (isPremium && !IsReceived)
            onClaim();
        else
            Explain();
    }

    /// <summary>Shows what a chest holds, or why there is nothing to claim.</summary>
    protected void Explain()
    {
        if (reward.IsChestReward)
            ChestContentTooltip.Show(icon.Node, PassRewardLooks.ContentsOf([reward]));
        else
            (IsReceived ? tick : padlock).PunchRotation(18, 0.4);
    }

    void SetState(bool isLocked, bool isClaimed)
    {
        // Claimable premium cards keep the premium panel and stand out by glow, button and sway
        // alone. Its rays are set from CardLayout, which a subclass may change.
        card.Painting = (isPremium, isClaimed) switch
        {
            (true, true) => claimedPremiumCard,
            (true, false) => PassLook.PremiumCard with { RaysAt = CardLayout.RaysAt },
            (false, true) => claimedCard,
            _ => canClaim ? claimableCard : lockedCard,
        };
        glow.Enabled = claimButton.ActiveSelf = canClaim;
        tick.ActiveSelf = isClaimed;
        // The label and the Claim button share a place under the amount, and only a locked card
        // shows the label.
        label.Node.ActiveSelf = padlock.ActiveSelf = isLocked;
        icon.Color = Palette.White.Fade(isClaimed ? 0.6f : 1);
        // Only free cards that are not yet claimed have a light panel.
        ShowAmount(isOnLight: !isPremium && !isClaimed);
        Sway(canClaim);
    }

    void ShowAmount(bool isOnLight)
    {
        // One colour with two uses: on a light card it is the text itself, on the others the
        // outline around white text.
        var ink = isPremium ? PassLook.Premium.Lip : canClaim ? Skin.Green.Lip : PassLook.Theme.Skin.Lip;
        // FromTexts gives a placement, which is applied to the node here: 42 leaves room for the
        // button, 26 for the label.
        CardLayout.FromTexts(canClaim ? 42 : 26)(amount.Node);
        amount.FontSize = canClaim ? 52 : 60;
        amount.Color = isOnLight ? ink : Palette.White;
        amount.Outline = isOnLight ? null : new(ink, 0.1f);
    }

    void Sway(bool isOn)
    {
        // Already swaying or already still, as asked: a repeated refresh must not start a second
        // tween or restart the running one.
        if (isOn == sway is not null)
            return;
        sway?.Stop();
        // A stopped sway can leave the icon tilted, so it is set upright.
        icon.Node.Rotation = 0;
        sway = isOn ? icon.Node.Sway(5, 0.9) : null;
    }

    void OnTap()
    {
        if (!canClaim)
        {
            OnIdleTap();
            return;
        }
        PlayClaimAnimation();
        onClaim();
    }
}
