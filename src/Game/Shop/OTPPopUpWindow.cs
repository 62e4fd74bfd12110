using Kestrane.Game.Progression;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Shop;

/// <summary>
/// Reminds players at every tenth level of the pack that can be bought only once. It is gone when they have looked at it, and
/// for good when they have it.
/// </summary>
public sealed class OTPPopUpWindow : Component
{
    const int LevelsBetween = 10;

    protected override void OnCreated()
    {
        var level = GameState.CurrentLevel;
        Node.ActiveSelf = level >= LevelsBetween && level % LevelsBetween == 0 && ExperimentHelper.HasStarterPack();
        Node.RoundButton("Icons/MoneyBag", Middle(), Open, 120).Node.Pulse();
        Store.OnPurchaseSuccess.Add((_, _) => Node.ActiveSelf &= ExperimentHelper.HasStarterPack(), this);
    }

    void Open()
    {
        CloseWindow();
        ExperimentHelper.OpenStarterPack();
    }

    void CloseWindow() => Node.Hide();
}
