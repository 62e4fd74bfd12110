using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.Features.Shop.Screens;

/// <summary>
/// Draws the eye to the button of the pack that can be bought only once, at every tenth level until the player has it. It is
/// gone when they have looked.
/// </summary>
public sealed class OTPPopUpWindow(Button offer) : Component
{
    const int LevelsBetween = 10;

    Badge window = null!;

    public void CloseWindow() => window.Count = 0;

    protected override void OnCreated()
    {
        var level = GameState.CurrentLevel;
        var isDue = level >= LevelsBetween && level % LevelsBetween == 0 && ExperimentHelper.HasStarterPack();
        window = Node.Badge(isDue ? 1 : 0);
        offer.OnClick.Add(CloseWindow, this);
    }
}
