/*
 * Builds a nickname from a random adjective, a random noun and a number, joined without spaces.
 */
namespace Kestrane.Game.Core.Player.Profile;

/// <summary>Names for a new player and for simulated rivals, such as "SwiftOtter42".</summary>
public static class NicknameGenerator
{
    /// <summary>
    /// Words need their capital, since nothing else parts them in the name.
    /// </summary>
    static readonly string[] adjectives =
    [
        "Happy", "Lucky", "Swift", "Clever", "Brave", "Jolly", "Mighty", "Witty", "Noble", "Daring",
        "Bright", "Bold", "Calm", "Eager", "Fierce", "Grand", "Keen", "Lively", "Plucky", "Quick",
        "Sharp", "Steady", "Sunny", "Tough", "Vivid", "Warm", "Wild", "Zesty", "Cool", "Sly",
    ];

    static readonly string[] nouns =
    [
        "Fox", "Bear", "Wolf", "Eagle", "Hawk", "Lion", "Tiger", "Raven", "Otter", "Falcon",
        "Panda", "Lynx", "Owl", "Deer", "Hare", "Crane", "Dove", "Finch", "Jay", "Lark",
        "Pike", "Seal", "Swan", "Viper", "Wren", "Bison", "Cobra", "Drake", "Elk", "Gecko",
    ];

    /// <summary>
    /// The lists of 30 words each give 900 pairs. Nothing checks whether a name is already taken,
    /// so two rivals can share one.
    /// </summary>
    public static string GenerateRandomName() =>
        $"{Rng.Shared.Pick(adjectives)}{Rng.Shared.Pick(nouns)}{Rng.Shared.Range(10, 100)}";
}
