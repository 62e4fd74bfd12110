namespace Kestrane.Game.Dormant.Core.Online;

/// <summary>The place for the service of online matches, which this game does not have.</summary>
public sealed class QVPhotonManager : Component;
