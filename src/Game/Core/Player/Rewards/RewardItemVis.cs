using SkiaSharp;

namespace Kestrane.Game.Core.Player.Rewards;

/// <summary>How one reward is shown: a picture, a caption such as "COINS" and an amount such as "+100".</summary>
public sealed record RewardItemVis(RewardType Type, Picture? Icon, string Label, string Amount)
{
    public SKColor IconTint { get; init; } = SKColors.White;

    /// <summary>What it shows; null for an item that was put together by hand.</summary>
    public RewardItem? Reward { get; init; }

    /// <summary>How many the player has of it, for a counter that it flies to; null where there is none.</summary>
    public Func<int>? Owned { get; init; }

    public static RewardItemVis Stamp(string stampName, Picture? icon) => new(RewardType.Stamp, icon, "STAMP", stampName);

    public static RewardItemVis CardPack(string packName, Picture? icon) => new(RewardType.CardPack, icon, "CARD PACK", packName);

    public static RewardItemVis Custom(Picture? icon, string label, string amount) => new(RewardType.Custom, icon, label, amount);

    public static RewardItemVis Booster(Picture? icon, string label, int amount) =>
        new(RewardType.Booster, icon, label, $"+{amount}");
}
