namespace Kestrane.Game.Core.Online.Dormant;

/// <summary>The place for the service of online matches, which this game does not have.</summary>
public sealed class QVPhotonManager : Component;
