namespace Kestrane.Game.Core.Online.Social;

/// <summary>A friend whom the player can invite.</summary>
public sealed class InvitableFriend
{
    public required string Id { get; init; }

    public required string Name { get; init; }

    public required string AvatarUrl { get; init; }

    public bool ShouldInvite { get; set; } = true;
}
