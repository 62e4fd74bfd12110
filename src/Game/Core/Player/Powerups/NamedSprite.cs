namespace Kestrane.Game.Core.Player.Powerups;

/// <summary>An icon that is asked for by its key.</summary>
public sealed record NamedSprite(string Key, Picture Sprite);
