using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Kestrane.Testing;

/// <summary>What a player does. Every verb runs the frames that it takes: <c>game.Tap("Play").UntilSeen("Level 1")</c>.</summary>
public static class Playing
{
    extension<TGame>(TGame game)
        where TGame : PlayedGame
    {
        /// <summary>Runs frames.</summary>
        public TGame Frames(int count = 1)
        {
            for (; count > 0; count--)
                game.PlayFrame();
            return game;
        }

        /// <summary>Runs as many frames as the time takes.</summary>
        public TGame Seconds(double seconds)
        {
            var clock = game.Game.Clock;
            var end = clock.UnscaledNow + seconds - GameClock.Epsilon;
            while (clock.UnscaledNow < end)
                game.PlayFrame();
            return game;
        }

        /// <summary>Runs frames until a condition holds, and fails when it never does.</summary>
        public TGame Until(
            Func<bool> condition,
            int frames = 1200,
            [CallerArgumentExpression(nameof(condition))] string what = "")
        {
            const int patience = 10_000; // The real milliseconds that background work gets, however fast the frames pass.
            for (var frame = 0; !condition(); frame++)
            {
                if (frame >= frames + patience)
                {
                    throw new TimeoutException(
                        $"After {frames} frames still not: {what}\nOn screen: {string.Join(" | ", game.Texts)}");
                }
                if (frame >= frames)
                    Thread.Sleep(1);
                game.PlayFrame();
            }
            return game;
        }

        /// <summary>Runs frames until a condition holds, for as long as a test may run.</summary>
        public TGame WaitFor(Func<bool> test) =>
            game.WaitFor(test, 900, "Test timed out! Tests can only run for 900 seconds");

        /// <summary>Runs frames until a condition holds, and fails with a message when seconds have passed.</summary>
        public TGame WaitFor(Func<bool> test, double maxSeconds, string? errorMsg = null) =>
            game.WaitFor(test, maxSeconds, () => errorMsg ?? $"Failed to wait for precondition after {maxSeconds} seconds");

        /// <summary>The same with a message that is made when the time is up.</summary>
        public TGame WaitFor(Func<bool> test, double maxSeconds, Func<string> errorMsgGen)
        {
            var end = game.Game.Clock.UnscaledNow + maxSeconds;
            while (!test())
            {
                if (game.Game.Clock.UnscaledNow > end)
                    throw new TimeoutException(errorMsgGen());
                game.PlayFrame();
            }
            return game;
        }

        /// <summary>Fails when something is not as it should be.</summary>
        public TGame QVAssert(bool pass, string message) =>
            pass ? game : throw new InvalidOperationException($"Assertion failed {message}");

        /// <inheritdoc cref="QVAssert{TGame}(TGame,bool,string)"/>
        public TGame QVAssert(bool pass, Func<string> message) => game.QVAssert(pass, message());

        /// <summary>Runs frames until a text or name is on screen.</summary>
        public TGame UntilSeen(string element, int frames = 1200) =>
            game.Until(() => game.Sees(element), frames, $"'{element}' on screen");

        /// <summary>Touches an element and lets go, as soon as it takes taps.</summary>
        public TGame Tap(string element) => game.Tap(game.Element(element));

        /// <inheritdoc cref="Tap{TGame}(TGame,string)"/>
        public TGame Tap(Node node) =>
            game.Until(() => node.IsDestroyed || PlayedGame.ClickedAt(game.PointOf(node))?.TakesTaps != false)
                .Tap(game.PointOf(node));

        /// <summary>
        /// Touches a button by what it says. Unlike <see cref="Tap{TGame}(TGame,string)"/> it takes no other element.
        /// </summary>
        public TGame ClickButtonWithText(string text) =>
            game.Tap(game.FindButtonWithText(text) ?? throw new InvalidOperationException($"No button says '{text}'."));

        /// <summary>
        /// Clicks a point as soon as that is no double click, and once more by habit; see <see cref="PlayedGame.SecondClickAt"/>.
        /// <c>Press(point).Release(point)</c> is one click at once.
        /// </summary>
        public TGame Tap(Vector2 point)
        {
            game.Until(() => TapRun.IsMeantFor(PlayedGame.ClickedAt(point), point));
            var second = game.SecondClickAt(point);
            game.Press(point).Release(point).SecondClick = second;
            return game;
        }

        /// <summary>Puts a finger down.</summary>
        public TGame Press(Vector2 point, int pointer = 0) =>
            game.Send(new(InputKind.PointerDown) { Point = point, Pointer = pointer });

        /// <summary>Moves the finger.</summary>
        public TGame Move(Vector2 point, int pointer = 0) =>
            game.Send(new(InputKind.PointerMove) { Point = point, Pointer = pointer });

        /// <summary>Lifts the finger.</summary>
        public TGame Release(Vector2 point, int pointer = 0) =>
            game.Send(new(InputKind.PointerUp) { Point = point, Pointer = pointer });

        /// <summary>Drags a finger from point to point, a few frames for each stretch, and lifts it at the last.</summary>
        public TGame Drag(params ReadOnlySpan<Vector2> points)
        {
            const int steps = 6;
            game.Press(points[0]);
            for (var i = 1; i < points.Length; i++)
            {
                for (var step = 1; step <= steps; step++)
                    game.Move(Vector2.Lerp(points[i - 1], points[i], step / (float)steps));
            }
            return game.Release(points[^1]);
        }

        /// <summary>
        /// Drags a finger by an offset in pixels, at constant speed. The offset counts from where the drag is recognised.
        /// </summary>
        public TGame Swipe(Vector2 from, Vector2 way, double seconds)
        {
            var start = from + Vector2.Normalize(way) * Screen.Dpi / 10;
            var frames = (int)Math.Round(seconds * 60) - 1;
            game.Press(from).Move(start);
            for (var frame = 1; frame <= frames; frame++)
                game.Move(start + way * frame / frames);
            return game.Release(start + way);
        }

        /// <summary>Drags one element onto another.</summary>
        public TGame Drag(string from, string to) => game.Drag(game.PointOf(from), game.PointOf(to));

        /// <summary>Turns the wheel over a point.</summary>
        public TGame Wheel(Vector2 point, float up) => game.Send(new(InputKind.Wheel) { Point = point, Wheel = new(0, up) });

        /// <summary>Presses and releases a key, as soon as that is no double click.</summary>
        public TGame Press(Key key, bool control = false, bool shift = false)
        {
            var press = new InputEvent(InputKind.KeyDown) { Key = key, Control = control, Shift = shift };
            return game.Until(() => TapRun.PlaceOf(press) is not { } place || TapRun.IsMeantFor(null, place))
                .Send(press)
                .Send(new(InputKind.KeyUp) { Key = key });
        }

        /// <summary>Presses a key twice, as a hand does that clicks twice by habit.</summary>
        public TGame PressTwice(Key key)
        {
            game.Press(key).Frames(5).Game.Send(new(InputKind.KeyDown) { Key = key });
            return game.Send(new(InputKind.KeyUp) { Key = key });
        }

        /// <summary>Enters text.</summary>
        public TGame Type(string text) => game.Send(new(InputKind.Text) { Text = text });

        /// <summary>Ends the game as a player would and starts it again with what it stored.</summary>
        public TGame Restart()
        {
            game.StartAgain();
            return game;
        }

        /// <summary>Saves what is on screen as a PNG file.</summary>
        public TGame Save(string path)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            using var bitmap = game.Draw();
            using var file = File.Create(path);
            bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
            return game;
        }

        TGame Send(in InputEvent input)
        {
            game.SecondClick = null;
            game.Game.Send(input);
            return game.Frames();
        }
    }
}
