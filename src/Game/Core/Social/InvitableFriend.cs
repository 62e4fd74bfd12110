namespace Kestrane.Game.Core.Social;

/// <summary>Somebody whom the player can ask to play.</summary>
public sealed class InvitableFriend
{
    public required string Id { get; init; }

    public required string Name { get; init; }

    public required string AvatarUrl { get; init; }

    public bool ShouldInvite { get; set; } = true;
}
