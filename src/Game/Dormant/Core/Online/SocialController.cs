namespace Kestrane.Game.Dormant.Core.Online;

/// <summary>The place for friends in an online database, which this game does not have.</summary>
public sealed class SocialController : Component;
