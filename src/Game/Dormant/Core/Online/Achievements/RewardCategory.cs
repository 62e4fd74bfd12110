using System.Text.Json.Serialization;

namespace Kestrane.Game.Dormant.Core.Online.Achievements;

/// <summary>The kinds of things that stars unlock. The names are part of preference keys.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<RewardCategory>))]
public enum RewardCategory
{
    background,
    tileset,
    CardFace,
    CardBack,
}
