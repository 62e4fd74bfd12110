using Kestrane.Engine.Windowing;

namespace Kestrane.Testing;

/// <summary>A game in a window of its own, in real time: what code plays here is what a player gets.</summary>
public sealed class WindowStage : PlayedGame
{
    readonly GameOptions game;
    readonly WindowOptions options;
    readonly Action start;
    readonly GameWindow window;
    readonly List<string> errors = [];
    WindowLoop loop = null!;

    /// <summary>Opens the window and runs the first frame.</summary>
    /// <param name="game">What the game is started with.</param>
    /// <param name="options">How the window opens.</param>
    /// <param name="start">Opens the first scene.</param>
    public WindowStage(GameOptions game, WindowOptions options, Action start)
    {
        (this.game, this.options, this.start) = (game, options, start);
        window = new(game, options);
        Begin();
    }

    /// <inheritdoc/>
    public override IEnumerable<string> Errors
    {
        get
        {
            lock (errors)
                return [.. errors];
        }
    }

    /// <inheritdoc/>
    public override void Dispose()
    {
        End();
        window.Dispose();
    }

    /// <inheritdoc/>
    protected override void RunFrame()
    {
        if (!loop.Next())
            throw new InvalidOperationException("The game has ended.");
    }

    /// <inheritdoc/>
    protected internal override void StartAgain()
    {
        End();
        Begin();
    }

    void Begin()
    {
        Game = new(game, window);
        Log.OnLineOfAnyThread.Add(Note);
        window.Open();
        start();
        loop = new(window, Game, options);
    }

    void End()
    {
        loop.Dispose();
        Game.Dispose();
    }

    void Note(LogLine line)
    {
        if (line.Level != LogLevel.Error)
            return;
        lock (errors)
            errors.Add(line.Message);
    }
}
