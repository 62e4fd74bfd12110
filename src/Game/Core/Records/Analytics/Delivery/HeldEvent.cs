namespace Kestrane.Game.Core.Records.Analytics.Delivery;

/// <summary>The copy of a record on its way to the destinations.</summary>
sealed record HeldEvent(PlayerStat Stat, string Name, bool ADEvent, bool FirebaseOnly);
