/*
 * Plays thirty evenings and throws as soon as something does not hold. Play waits for startup,
 * opens the ledger, then lets PlayDay move the clock, restart the game on some days, reseed chance
 * and hand the evening to the player. The player calls Check back while it plays, so a wrong
 * balance shows up soon after the touch that caused it. Conclude weighs the memory after the last
 * evening against that of the settled day, and asks the diary what has not happened. Explain reads
 * the live stage, so it belongs before Dispose.
 */
using System.Globalization;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.MonthOfPlay;

/// <summary>Thirty evenings of one player, and what must hold after each of them and at the end.</summary>
sealed class Month : IDisposable
{
    const int Days = 30;
    const int SettledDay = 3;
    /// <summary>
    /// A share of the settled day's memory: 200 MB then and 240 MB at the end give 0.2, which
    /// fails.
    /// </summary>
    const double MostGrowth = 0.15;
    const int PowerCutDay = 11;
    const string PicturePath = "artifacts/month-of-play.png";

    // A Saturday. The pass turns on the 6th and the 20th day, the album on the 21st.
    static readonly DateTimeOffset firstEvening = new(2026, 4, 25, 18, 0, 0, TimeSpan.Zero);

    // A little more than the day that the check-in waits for.
    static readonly TimeSpan fromDayToDay = new(24, 5, 0);

    // None in the last week: a restart would hide what leaks.
    static readonly int[] restartDays = [2, 7, 16, 23];

    readonly Ledger ledger = new();
    readonly Diary diary = new();
    readonly int seed;
    readonly Stage stage;
    readonly Player player;
    int day;

    public Month(int seed)
    {
        this.seed = seed;
        stage = StartStage.Open(options: options => options with { Development = false }, prepare: ledger.Listen);
        (stage.FrameSeconds, stage.Patience) = (0.1, TimeSpan.FromSeconds(20));
        stage.Clock.SetDate(firstEvening);
        player = new(stage, new(seed), diary, check: Check);
    }

    public void Play()
    {
        stage.UntilStage(LoadingStage.EndOfStartup);
        ledger.Open();
        var settled = 0L;
        // The last evening is played after the loop, so that day stands at 30 and not at 31 when
        // Conclude runs or Explain names the day.
        for (day = 1; day < Days; day++)
        {
            PlayDay();
            if (day == SettledDay)
                settled = Footprint.Measure(stage);
        }
        PlayDay();
        Conclude(settled, Footprint.Measure(stage));
    }

    /// <summary>What went wrong, when, and what the player saw.</summary>
    public string Explain(Exception failure)
    {
        Log.Guard("[MonthOfPlay]", () => stage.Save(PicturePath));
        return $"""
            FAILED on day {day} ({Date}) at level {Prefs.UnlockedLevel + 1}, seed {seed}: {failure}
            Last touches: {string.Join("; ", player.LastTouches)}
            Windows: {string.Join(" < ", QVModal.OpenModals.Select(window => window.GetType().Name))}
            On screen ({PicturePath}): {string.Join(" | ", stage.Texts)}
            """;
    }

    public void Dispose() => stage.Dispose();

    string Date => stage.Clock.GetUtcNow().ToString("ddd dd MMM", CultureInfo.InvariantCulture);

    void PlayDay()
    {
        // Reckoned from the first evening, so the time spent playing does not add up: day 3 begins
        // 48 hours and 10 minutes after day 1, at 18:10.
        if (day > 1)
            SleepUntil(firstEvening + (day - 1) * fromDayToDay);
        if (day == PowerCutDay || restartDays.Contains(day))
            StartAgain();
        // Seeded afresh after any restart, so an evening does not depend on how many numbers the
        // days before have drawn. Seed 1 gives 31 to 60 and seed 2 gives 61 to 90, so no two
        // evenings share one.
        Rng.Shared.Seed((ulong)(seed * Days + day));
        player.SpendEvening(day);
        var (level, coins) = (Prefs.UnlockedLevel + 1, Purse.OfPlayer().Coins);
        Console.WriteLine($"{day,2} {Date}  level {level,3}, {coins,5} coins: {diary.TurnPage()}");
    }

    void SleepUntil(DateTimeOffset evening)
    {
        stage.Game.Pause(true);
        stage.Clock.Advance(evening - stage.Clock.GetUtcNow());
        stage.Game.Pause(false);
    }

    void StartAgain()
    {
        (day == PowerCutDay ? stage.Kill() : stage.Restart()).UntilStage(LoadingStage.EndOfStartup);
        diary.Note(Deed.Restart);
    }

    void Check()
    {
        if (stage.Errors.FirstOrDefault() is { } error)
            throw new InvalidOperationException($"The game logged an error: {error}");
        ledger.Check();
    }

    void Conclude(long settled, long last)
    {
        var growth = (double)last / settled - 1;
        // Printed ahead of the checks, so the figures are there even when one of them throws.
        Console.WriteLine(ledger);
        Console.WriteLine($"memory: {settled >> 20} MB on day {SettledDay}, {last >> 20} MB on day {Days} ({growth:+0%;-0%;0%})");
        Check();
        if (diary.Missing is [_, ..] missing)
            throw new InvalidOperationException($"The month has passed without: {string.Join(", ", missing)}");
        if (growth > MostGrowth)
            throw new InvalidOperationException($"The memory has grown by more than {MostGrowth:0%}.");
    }
}
