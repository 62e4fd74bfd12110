using System.Collections;
using Kestrane.Game.Foundation;

namespace Kestrane.Game.Startup;

/// <summary>The game manager: one for the whole run, and the place where everyone takes the time from.</summary>
public sealed class QVGameManager : StrictSingleton<QVGameManager>
{
    static readonly PerGame<State> state = new(() => new());

    /// <summary>Whole days that testers put the clock ahead.</summary>
    public static int AdvancingDays
    {
        get => state.Value.AdvancingDays;
        set => state.Value.AdvancingDays = value;
    }

    /// <summary>The time that all features live by.</summary>
    public static DateTime GetUtcNow(bool applyAdvanceDays = true) =>
        applyAdvanceDays ? Time.UtcNow.AddDays(AdvancingDays) : Time.UtcNow;

    /// <summary><see cref="GetUtcNow"/> in units of 100 ns.</summary>
    public static long GetUtcNowTicks(bool applyAdvanceDays = true) => GetUtcNow(applyAdvanceDays).Ticks;

    /// <summary><see cref="GetUtcNow"/> in whole seconds since 1970.</summary>
    public static long GetUtcNowUnixTimestamp(bool applyAdvanceDays = true) =>
        (long)(GetUtcNow(applyAdvanceDays) - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>Runs a routine that goes on through scene changes.</summary>
    public Routine RunCoroutine(IEnumerator routine) => this.Run(routine);

    /// <summary>Runs an action after seconds of game time, in the next frame for 0.</summary>
    public Routine RunActionIn1Tick(Action action, double sleepTime = 0) => this.Schedule(sleepTime, action);

    sealed class State
    {
        public int AdvancingDays { get; set; }
    }
}
