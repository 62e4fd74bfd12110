namespace Kestrane.Game.Core.Player.Rewards.Packs;

/// <summary>The cards in each kind of pack, where no pack definition says.</summary>
public sealed record CardPackSizeConfig(int basic = 3, int premium = 5, int deluxe = 7, int premier = 6, int golden = 5);
