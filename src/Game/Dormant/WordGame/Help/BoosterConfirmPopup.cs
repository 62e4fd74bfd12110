/*
 * Asks the player to confirm the use of a booster, paid either with coins or from the stock. Both
 * Show methods fill in a popup and pass it to Ask, which opens it or, when the question is
 * switched off, confirms at once. The buttons and the back key end in Answer, which closes the
 * window and runs the matching callback.
 */
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.WordGame.Help;

namespace Kestrane.Game.Dormant.WordGame.Help;

/// <summary>
/// Asks before a booster is used, unless the player has switched the question off. Only the gallery opens it: in the game
/// boosters are used at once.
/// </summary>
sealed class BoosterConfirmPopup : QVWindow
{
    public required BoosterType Type { get; init; }

    public required string Description { get; init; }

    /// <summary>In coins; null when the stock pays.</summary>
    public int? Cost { get; init; }

    public Action? OnConfirm { get; init; }

    public Action? OnCancel { get; init; }

    public static void Show(BoosterType type, int cost, Action? onConfirm, Action? onCancel) =>
        Ask(new()
        {
            Type = type,
            Description = BoosterLook.Of(type).Effect,
            Cost = cost,
            OnConfirm = onConfirm,
            OnCancel = onCancel,
        });

    /// <summary>
    /// Leaves Cost null, which marks the use as free. The text shows the stock after this use: a
    /// count of 3 reads "Remaining: 2".
    /// </summary>
    public static void ShowInventoryUse(BoosterType type, int inventoryCount, Action? onConfirm, Action? onCancel) =>
        Ask(new()
        {
            Type = type,
            Description = $"Use 1 {NameOf(type)} from inventory?\nRemaining: {inventoryCount - 1}",
            OnConfirm = onConfirm,
            OnCancel = onCancel,
        });

    public override void OnAndroidBackButtonPressed() => Answer(OnCancel);

    protected override void OnCreated()
    {
        var card = Card(NameOf(Type), (900, 1060), look: CardLook.Violet);
        card.Sunburst(Top(-10), 500, Palette.Sunlight).Node.SendToBack();
        card.Sticker(BoosterLook.Of(Type).Picture, Middle(up: 280), 240);
        card.Text(Description, Top(390), 48, Palette.White, lines: 2);
        // Only null reads "FREE"; a cost of 0 would read "0 Coins".
        card.Outlined(Cost is { } coins ? $"{coins} Coins" : "FREE", Top(516), 80, Palette.Night).Color = Skin.Gold.Top;
        card.Text(Cost is null ? "" : $"You have {CurrencyController.GetBalance():N0}", Top(616), 42, Palette.White.Fade(0.8f));

        var never = card.Part("Never", Top(700), (560, 96));
        never.Add<Touchable>();
        never.Text("Don't ask again", at => at.Fill(left: 96), 42, Palette.White).Align = Align.Left;
        var toggle = never.CheckMark(Left());
        // Set before the handler is added, so the unticked start does not write the preference.
        toggle.SetQuietly(false);
        // Inverted, as a tick means no more questions. It is stored at once, so it holds even if
        // the player then cancels.
        toggle.OnChanged.Add(static isOn => BoosterPrefs.BoosterConfirmationEnabled = !isOn);

        card.Button(Skin.Red, "Cancel", Bottom(50, right: -210), () => Answer(OnCancel), 390);
        // Compared once, while the card is built: a cost of 100 with 80 coins disables the button.
        // A free use counts as 0.
        card.Button(Skin.Green, "Use", Bottom(50, right: 210), () => Answer(OnConfirm), 390).Guard(TapGuard.Buying).Interactable =
            CurrencyController.GetBalance() >= (Cost ?? 0);
    }

    static string NameOf(BoosterType type) => type == BoosterType.Spatula ? "Spatula" : BoosterLook.Of(type).Title;

    /// <summary>
    /// With the question off, OnConfirm runs before this returns, and no balance is compared here.
    /// </summary>
    static void Ask(BoosterConfirmPopup popup)
    {
        if (BoosterPrefs.BoosterConfirmationEnabled)
            popup.Open();
        else
            popup.OnConfirm?.Invoke();
    }

    /// <summary>
    /// Asks the window to close before the callback runs.
    /// </summary>
    void Answer(Action? answer)
    {
        CloseWindow();
        answer?.Invoke();
    }
}
