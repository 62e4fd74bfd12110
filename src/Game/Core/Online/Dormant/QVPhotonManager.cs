namespace Kestrane.Game.Core.Online.Dormant;

/// <summary>The framework's place for the service of online matches, which this game does not have.</summary>
public sealed class QVPhotonManager : Component;
