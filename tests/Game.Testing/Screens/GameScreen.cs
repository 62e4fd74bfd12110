using System.Reflection;

namespace Kestrane.Game.Testing.Screens;

/// <summary>
/// The way to one screen of the game. Every static field of this type in this project counts: the tests read it in
/// all languages and window shapes, and the benchmark measures its frames and saves pictures of it.
/// </summary>
/// <param name="Name">Its feature first, such as "Cards: album".</param>
/// <param name="Start">Starts a game that is one step away from the screen.</param>
/// <param name="Open">Takes that step.</param>
public sealed record GameScreen(string Name, Func<Stage> Start, Action<Stage> Open)
{
    static readonly Lazy<GameScreen[]> all = new(() =>
        [.. from type in typeof(GameScreen).Assembly.GetTypes()
            from member in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            where member.FieldType == typeof(GameScreen)
            let screen = (GameScreen)member.GetValue(null)!
            orderby screen.Name
            select screen with { IsAsleep = type.Namespace!.Contains(".Dormant") }]);

    public static IReadOnlyList<GameScreen> All => all.Value;

    /// <summary>Whether the game itself never shows it.</summary>
    public bool IsAsleep { get; private init; }

    /// <summary>How long it takes after <see cref="Open"/> until it shows what is worth looking at.</summary>
    public double Seconds { get; init; } = 2;

    /// <summary>Starts a game and plays until the screen stands.</summary>
    public Stage Show()
    {
        var stage = Start();
        Open(stage);
        return stage.Seconds(Seconds);
    }
}
