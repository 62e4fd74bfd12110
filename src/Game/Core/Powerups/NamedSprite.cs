namespace Kestrane.Game.Core.Powerups;

/// <summary>An icon that is asked for by its key.</summary>
public sealed record NamedSprite(string Key, Picture Sprite);
