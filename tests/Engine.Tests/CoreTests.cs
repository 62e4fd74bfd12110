/*
 * Tests the base that other parts rest on: state per game, signals, queued work on the main
 * thread, random numbers and fixed time steps. The static fields are shared by the tests, yet each
 * Stage has its own values and listeners behind them, so a stage must be started before they are
 * used. Listener and Farewell are helpers that subscribe without naming an owner and fail while
 * being disposed.
 */
namespace Kestrane.Engine.Tests;

public class CoreTests
{
    static readonly PerGame<List<string>> notes = new(() => []);
    static readonly PerGame<Farewell> farewells = new(() => new());
    static readonly Signal<string> onNews = new();

    [Fact]
    public async Task Games_side_by_side_share_nothing()
    {
        await Task.WhenAll(Play("red"), Play("green"), Play("blue"));

        static async Task Play(string name)
        {
            using var stage = Stage.Start(() => onNews.Add(notes.Value.Add));
            // The current game must follow the flow of the code to a pool thread and, after the
            // yield, to whichever thread goes on.
            await Task.Run(() => onNews.Raise(name + " from a pool task"));
            await Task.Yield();
            // The inner game has its own notes and no listener, so its news is heard nowhere. When
            // it ends, the outer game is current again.
            using (Stage.Start(() => onNews.Raise("a game within")))
                Assert.Empty(notes.Value);
            stage.Frames();
            onNews.Raise(name + " again");
            Assert.Equal([name + " from a pool task", name + " again"], notes.Value);
        }
    }

    [Fact]
    public void A_game_disposes_everything_it_holds_even_when_some_fail()
    {
        var stage = Stage.Start().Expect("Farewell.Dispose failed");
        // Reading the value creates the Farewell that the game must dispose. The list is kept here
        // because the game's values are gone afterwards.
        var told = farewells.Value.Told;
        notes.Value.Add("not to be disposed");
        Log.Info("[Test] A first line");

        stage.Dispose();

        Assert.Equal(["farewell"], told);
        Assert.Contains("[Engine] Farewell.Dispose failed", Assert.Single(stage.Errors));
    }

    [Fact]
    public void Dead_and_failing_listeners_stop_no_event()
    {
        using var stage = Stage.Start().Expect("A listener failed");
        var (heard, once) = (new List<string>(), new List<string>());
        var dying = new Node("Dying").Add<Listener>();
        var living = new Node("Living").Add<Listener>();
        Action<string> shared = news => heard.Add("shared " + news);
        dying.Listen(heard);
        living.Listen(heard);
        onNews.Add(_ => throw new InvalidCastException());
        // The same delegate is added for two owners, so the death of one must remove its own entry
        // and leave the other.
        onNews.Add(shared, dying);
        onNews.Add(shared, living);
        onNews.Add(HearOnce);

        dying.Node.Destroy();
        onNews.Raise("rain");
        onNews.Raise("sun");

        Assert.Equal(["Living rain", "shared rain", "Living sun", "shared sun"], heard);
        Assert.Equal(["rain"], once);
        // The failing listener stays subscribed and is logged at each of the two raises.
        Assert.Equal(2, stage.Errors.Count(line => line.StartsWith("[Events] A listener failed")));

        void HearOnce(string news)
        {
            once.Add(news);
            onNews.Remove(HearOnce);
        }
    }

    [Fact]
    public void An_event_that_is_never_raised_forgets_dead_listeners()
    {
        using var stage = Stage.Start();
        var news = new Listeners();
        for (var i = 0; i < 3; i++)
        {
            var owner = new Node("Dying").Add<Listener>();
            news.Add(() => { }, owner);
            owner.Node.Destroy();
        }
        // Each Add clears out owners that have died before. The third died after the last Add, so
        // one entry remains.
        Assert.Equal(1, news.Count);
    }

    [Fact]
    public async Task Queued_work_runs_once_a_frame_in_order()
    {
        using var stage = Stage.Start().Expect("Queued work failed");
        var told = new List<string>();
        var slow = new TaskCompletionSource();

        MainThread.Post(slow.Task, _ => told.Add("slow task done"));
        MainThread.Post(Task.FromException(new TimeoutException()), task => told.Add("task " + task.Status));
        await Task.Run(() => MainThread.Post(() => told.Add("from a pool task " + MainThread.IsCurrent)));
        // This failure is logged and the queue goes on, but the InvalidOperationException below
        // ends the work of this frame: what was posted after it waits for the next one.
        MainThread.Post(() => throw new InvalidCastException());
        // Work queued by queued work also waits for the next frame, so work that queues itself
        // again cannot hold up a frame.
        MainThread.Post(() => MainThread.Post(() => told.Add("queued by queued work")));
        MainThread.Post(() => throw new InvalidOperationException("not ready"));
        MainThread.Post(() => told.Add("after one that was not ready"));

        stage.Frames();
        Assert.Equal(["from a pool task True", "task Faulted"], told);
        slow.SetResult();
        stage.Frames();
        // Posted work runs in its order, and the callbacks of finished tasks come after it.
        Assert.Equal(["after one that was not ready", "queued by queued work", "slow task done"], told[2..]);
        Assert.Equal(2, stage.Errors.Count());
    }

    [Fact]
    public void A_seed_gives_the_same_numbers_everywhere()
    {
        var rng = new Rng(42);
        uint[] bits = [rng.Bits(), rng.Bits(), rng.Bits()];
        Assert.Equal([3270867926, 1795671209, 1924641435], bits);

        var state = rng.State;
        int[] dice = [.. Enumerable.Range(0, 600).Select(_ => rng.Range(1, 7))];
        // 600 throws give 100 of each side on average; the seed is fixed, so the counts are the
        // same in every run.
        Assert.All(Enumerable.Range(1, 6), side => Assert.InRange(dice.Count(die => die == side), 70, 130));
        rng.State = state;
        Assert.Equal(dice, Enumerable.Range(0, 600).Select(_ => rng.Range(1, 7)));
    }

    /// <summary>
    /// At 30 frames a second each frame makes up for two steps; at 144 many frames have none. The
    /// sum must be 60 either way.
    /// </summary>
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void A_second_has_sixty_steps_at_any_frame_rate(int frames)
    {
        using var stage = Stage.Start();
        var steps = 0;
        Frames.OnEnd.Add(() => steps += Time.Steps);

        stage.FrameSeconds = 1.0 / frames;
        stage.Frames(frames);

        Assert.Equal(60, steps);
    }

    sealed class Farewell : IDisposable
    {
        public List<string> Told { get; } = [];

        public void Dispose()
        {
            Told.Add("farewell");
            throw new InvalidCastException();
        }
    }

    sealed class Listener : Component
    {
        public void Listen(List<string> heard)
        {
            // The loop runs once. Its variable gives the lambda a captured scope besides that of
            // the component, and the signal must still find the component as owner, since none is
            // passed.
            foreach (var separator in " ")
                onNews.Add(news => heard.Add($"{Node.Name}{separator}{news}"));
        }
    }
}
