namespace Kestrane.Game.Core.Online.Dormant;

/// <summary>The place for friends in an online database, which this game does not have.</summary>
public sealed class SocialController : Component;
