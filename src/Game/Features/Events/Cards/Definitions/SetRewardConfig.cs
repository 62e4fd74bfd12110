namespace Kestrane.Game.Features.Events.Cards.Definitions;

/// <summary>The prize of the set whose order is <see cref="setIndex"/>.</summary>
public sealed record SetRewardConfig : AlbumRewardConfig
{
    public int setIndex;
}
