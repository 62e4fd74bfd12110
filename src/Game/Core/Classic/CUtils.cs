/*
 * Opens scenes by number, and turns lists into separated text and back. LoadScene looks the number
 * up in a private table and hands the name to Load, which either fades or switches at once. The
 * two list functions form a pair: both use the invariant culture, and both must be given the same
 * separator.
 */
using System.Globalization;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Core.Classic;

/// <summary>Functions shared by the word game's screens.</summary>
public static partial class CUtils
{
    public const string ControllerTag = "GameController";

    // In the order of their build indexes.
    static readonly string[] scenes =
        [SceneNames.Preload, SceneNames.Classic, SceneNames.New, SceneNames.Worlds, SceneNames.Menu, SceneNames.LevelMap];

    /// <summary>
    /// SceneIndex holds positions in this table, so 3 opens Worlds. A number outside 0 to 5 throws.
    /// </summary>
    public static void LoadScene(int sceneIndex, bool useScreenFader = false) => Load(scenes[sceneIndex], useScreenFader);

    /// <summary>Reads what <see cref="BuildStringFromCollection"/> has written. Pieces that do not parse are left out.</summary>
    public static List<T> BuildListFromString<T>(string? values, char separator = '|')
        where T : IParsable<T>
    {
        List<T> list = [];
        foreach (var piece in (values ?? "").Split(separator, StringSplitOptions.RemoveEmptyEntries))
        {
            // From "4||x|7" read as int come 4 and 7: the split drops the empty piece, and x fails
            // here.
            if (T.TryParse(piece, CultureInfo.InvariantCulture, out var value))
                list.Add(value);
        }
        return list;
    }

    public static string BuildStringFromCollection<T>(IEnumerable<T> values, char separator = '|') =>
        string.Join(separator, values.Select(value => Convert.ToString(value, CultureInfo.InvariantCulture)));

    public static T GetRandom<T>(params IReadOnlyList<T> items) => Rng.Shared.Pick(items);

    static void Load(string scene, bool useScreenFader)
    {
        if (useScreenFader)
            Fader.Load(scene);
        else
            Scenes.Open(scene);
    }
}
