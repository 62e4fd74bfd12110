using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.App.DevTools;

/// <summary>What helps to see a fault: log lines of chosen kinds, and shapes over the game.</summary>
public static class DebugExtension
{
    static readonly PerGame<State> state = new(() => new());

    [Flags]
    public enum LogType
    {
        None = 0,
        System = 1,
        Gameplay = 2,
        Animation = 4,
        AI = 8,
        GUI = 16,
        Player = 32,
        All = 65535,
    }

    /// <summary>Whether <see cref="LogLevel"/> writes its lines, of all kinds, in release builds too.</summary>
    public static bool ShowLogInDevice { get => state.Value.ShowsAll; set => state.Value.ShowsAll = value; }

    public static void SetLogLevel(LogType type, bool isOn) =>
        state.Value.Logged = isOn ? state.Value.Logged | type : state.Value.Logged & ~type;

    public static bool IsLogging(LogType level) => (state.Value.Logged & level) != 0;

    public static void LogLevel(string message, LogType level)
    {
        // The log itself keeps only errors in a release.
        var game = GameInstance.Current;
        if (game.Options.Development ? IsLogging(level) : ShowLogInDevice)
            game.Host.Write(new(Engine.Core.LogLevel.Info, $"[{level}] {message}", ""));
    }

    /// <summary>Shows a circle of straight lines for one frame. Places are pixels from the screen's lower left corner.</summary>
    public static void DrawCircle(Vector2 position, float radius, SKColor color, int numSectors)
    {
        if (numSectors > 0)
            Draw(Bow(position, new(-radius, 0), 360, numSectors), color, 0);
    }

    /// <summary>Shows for some seconds what lies within an angle to either side of a direction.</summary>
    public static void DrawArc(
        Vector2 position, Vector2 direction, float radiusHalf, float length, SKColor color, double duration) =>
        Draw([position, .. Bow(position, direction * length, 2 * radiusHalf, 10), position], color, duration);

    // Points around a middle, the arm being that to the middle one.
    static IEnumerable<Vector2> Bow(Vector2 middle, Vector2 arm, float degrees, int lines)
    {
        for (var point = 0; point <= lines; point++)
        {
            var turn = Matrix3x2.CreateRotation(float.DegreesToRadians(degrees * (point / (float)lines - 0.5f)));
            yield return middle + Vector2.Transform(arm, turn);
        }
    }

    static void Draw(IEnumerable<Vector2> points, SKColor color, double seconds)
    {
        var inPicture = points.Select(point => new SKPoint(point.X, Screen.Height - point.Y));
        state.Value.Shapes.Add(([.. inPicture], color, Time.UnscaledNow + seconds));
        GameInstance.Current.Invalidate();
    }

    sealed class State
    {
        public State() => Frames.OnDrawn.Add(Draw);

        public bool ShowsAll { get; set; }

        public LogType Logged { get; set; } = LogType.All;

        public List<(SKPoint[] Points, SKColor Color, double End)> Shapes { get; } = [];

        void Draw(DrawContext context)
        {
            if (Shapes.Count == 0)
                return;
            foreach (var (points, color, _) in Shapes)
                context.Surface.DrawPoints(SKPointMode.Polygon, points, context.Stroke(color, 3));
            Shapes.RemoveAll(static shape => shape.End <= Time.UnscaledNow);
            GameInstance.Current.Invalidate(); // for the picture without them
        }
    }
}
