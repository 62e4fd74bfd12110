namespace Kestrane.Game.Core.Player.Rewards.Chests;

/// <summary>The content of a "chest_definitions" text.</summary>
public sealed record ChestDefinitionsContainer
{
    public List<ChestDefinition>? chests = [];
}
