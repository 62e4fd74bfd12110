/*
 * Draws one booster card and keeps the player's choice until the popup starts the level and reads
 * IsToggled. OnCreated builds the face and sets the first state, Toggle answers taps, and each
 * change of state goes through Show, which also sets the look. OnUpdate refreshes the stock text
 * and switches the card off when the free time it relied on has run out.
 */
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Features.Story.Shell.Levels;

namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>The card of a pre-game booster, which a tap switches on and off.</summary>
sealed class BoosterUIDisplay(PowerupType type, bool isLocked) : Component
{
    static readonly Plate chosen = new(0xFFE4FBD2, 0xFFB4EE9C) { Corner = 40, Rim = Skin.Green.Foot, RimWidth = 8 };

    static readonly Dictionary<PowerupType, (string Name, string Effect)> texts = new()
    {
        [PowerupType.HeadStart] = ("Head Start", "First letter of three words"),
        [PowerupType.LuckyBreak] = ("Lucky Break", "Double coins"),
        [PowerupType.SneakPeek] = ("Sneak Peek", "A look at all letters"),
    };

    Image face = null!;
    Node tick = null!;
    Label? stock;
    /// <summary>
    /// isFree records whether free time covered the booster when the state was last set; IsToggled
    /// compares that with the free time now.
    /// </summary>
    bool isOn, isFree;

    public PowerupType Type => type;

    /// <summary>What was switched on in free time goes off with it, so that it is not paid from the stock.</summary>
    public bool IsToggled => isOn && (!isFree || Balances.IsUnlimited(type));

    static HintUndoBalanceManager Balances => HintUndoBalanceManager.Instance;

    // Paid for at an earlier start of the same level.
    bool IsPaid => PreGameBoosterApplier.IsSelected(type);

    protected override void OnCreated()
    {
        face = Node.Plate(StoryPopup.Inset, Fill());
        var look = face.Node;
        look.Icon(Balances.GetBoosterIcon(type), Top(22), 140).Color = Palette.White.Fade(isLocked ? 0.35f : 1);
        look.Heading(texts[type].Name, Top(166), 40, width: 236).MinSize = 24;
        look.Text(texts[type].Effect, Top(222), 36, Palette.Ink.Fade(0.75f), 240, lines: 2).LineHeight = 1.05f;
        var pill = look.Plate(Plate.Flat(isLocked ? Skin.Off.Lip : Skin.Violet.Foot), Bottom(14), (190, 56)).Node;
        var label = pill.Text($"Level {PreGameBoosterPopup.MIN_BOOSTER_LEVEL}", Fill(), 36, Palette.White);
        tick = look.Tick(TopRight(-12, -12), 76);
        if (isLocked)
            look.Picture("UI/lock_icon", Top(44), 100);
        else
            stock = label;
        Buttons.Pressable(Node, look, Toggle);
        Show(!isLocked && (IsPaid || Balances.IsUnlimited(type)));
    }

    protected override void OnUpdate()
    {
        // A locked card has no stock label, so nothing happens here and its pill keeps the level
        // text.
        stock?.Text = Balances.GetUnlimitedSecondsRemaining(type) is > 0 and var seconds
            ? $"∞ {LifeManager.FormatTimeRemaining(TimeSpan.FromSeconds(seconds))}"
            : $"x{Balances.GetBalance(type)}";
        // Switched on with ten seconds of free time left, a card still has isOn true after those
        // seconds, but IsToggled is false, so the tick goes.
        if (isOn && !IsToggled)
            Show(false);
    }

    void Toggle()
    {
        // A refused tap only shakes the card; a booster that is already paid for cannot be
        // switched off again.
        if (isLocked || IsPaid || !Balances.HasPowerup(type))
        {
            face.Node.ShakeRotation(5, 0.3);
            return;
        }
        Show(!IsToggled);
        tick.PopIn();
    }

    void Show(bool isOn)
    {
        (this.isOn, isFree) = (isOn, !IsPaid && Balances.IsUnlimited(type));
        tick.ActiveSelf = isOn;
        face.Painting = isOn ? chosen : StoryPopup.Inset;
    }
}
