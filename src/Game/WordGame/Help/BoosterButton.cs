using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.WordGame.Help;

/// <summary>
/// A booster's button. It is visible once unlocked, and shows the stock or the price. Who was given more than everybody sees it
/// earlier, with a lock and its level.
/// </summary>
sealed class BoosterButton : Component
{
    Node padlock = null!;

    public required BoosterType Type { get; init; }

    public required ToolButton Looks { get; init; }

    // The classic interface has no stock, and one free hint.
    bool IsFree => ExperimentHelper.IsUpdate2026Enabled()
        ? Type == BoosterType.Hand && BoosterManager.HasFreeHandPicks()
        : MainController.Instance.IsHintFtue;

    int Stock => ExperimentHelper.IsUpdate2026Enabled() ? BoosterPrefs.GetBoosterInventory(Type) : 0;

    public static BoosterButton Build(Node parent, BoosterType type, Place place, Action use)
    {
        var looks = parent.ToolButton(BoosterLook.Of(type).Picture, place, use);
        var button = looks.Node.Add(new BoosterButton { Type = type, Looks = looks });
        button.UpdateVisibility();
        button.UpdateSingleBoosterDisplay();
        return button;
    }

    /// <summary>Opens its tutorial. The classic interface shows its only one until the free hint is used.</summary>
    public void Introduce()
    {
        if (!IsRunning)
            return;
        BoostersFtueDialog.OpenBoostersFtue(Type, Looks.Button);
        if (!ExperimentHelper.IsUpdate2026Enabled())
            return;
        BoosterPrefs.SetBoosterFtueSeen(Type);
        GameAnalyticsEvents.SendView("booster_ftue", BoosterManager.GetBoosterAnalyticsName(Type));
    }

    public void UpdateVisibility()
    {
        var isUnlocked = BoosterManager.IsBoosterUnlocked(Type);
        padlock.ActiveSelf = !isUnlocked;
        Node.ActiveSelf = BoosterManager.ShouldShowBooster(Type);
        Looks.Button.Skin = isUnlocked ? Skin.Violet : Skin.Off;
        Looks.Picture.Color = isUnlocked ? CanvasObjectsManager.UnlockedBoosterColor : CanvasObjectsManager.LockedBoosterColor;
    }

    /// <summary>Shows the stock or the price, or the level that unlocks it.</summary>
    public void UpdateSingleBoosterDisplay()
    {
        if (!BoosterManager.IsBoosterUnlocked(Type))
            Looks.ShowLevel(BoosterManager.GetUnlockLevel(Type) + 1);
        else if (IsFree)
            Looks.ShowPrice(0);
        else if (Stock > 0)
            Looks.ShowCount(Stock);
        else
            Looks.ShowPrice(BoosterManager.GetBoosterCost(Type));
    }

    protected override void OnCreated() => padlock = Looks.Button.Face.Node.Picture("UI/lock_icon", TopRight(-18, -22), 84).Node;
}
