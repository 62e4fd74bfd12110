namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>Plays a cassette back. A game derives its own to give the actions a meaning; this game has none.</summary>
public class CassettePlayer : Cassette
{
    static readonly PerGame<CassettePlayer?> instance = new(() => null);

    /// <summary>The first one that is made serves the game.</summary>
    public CassettePlayer()
    {
        if (Instance is null)
            instance.Value = this;
        else
            Log.Error("An instance of this singleton already exists.");
    }

    public static CassettePlayer? Instance => instance.Value;

    public static bool UseAndReady => Instance is { Use: true };

    /// <summary>Whether it plays; switching it on forgets why it had stopped.</summary>
    public bool Use
    {
        get;
        set => (field, ShutdownReason) = (value, value ? ShutdownCode.NoShutdown : ShutdownReason);
    }

    /// <summary>Whether the cassette is faulty and should leave the database.</summary>
    public bool RemoveCassette { get; set; }

    /// <summary>Why playback stopped; the first reason stays.</summary>
    public ShutdownCode ShutdownReason
    {
        get;
        set => field = field == ShutdownCode.NoShutdown || value == ShutdownCode.NoShutdown ? value : field;
    }

    public static void Create() => Log.Error("Could not create a Cassette Player - Game unspecified!");

    /// <summary>Forgets the last match.</summary>
    public virtual void Init() =>
        (records, CassetteMetadata, Use, RemoveCassette, ShutdownReason) = ([], new(), false, false, ShutdownCode.NoShutdown);

    /// <summary>Forgets the last match, and waits for the recording that the metadata describes.</summary>
    public void SetMetadata(CassetteMetadata cassetteDBinfo)
    {
        Init();
        CassetteMetadata = cassetteDBinfo;
    }

    /// <summary>Reads a recording and begins to use it. Lines that are no records are skipped.</summary>
    public virtual void SetRecording(string recording)
    {
        foreach (var line in recording.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            if (line.StartsWith("Boss rolls", StringComparison.Ordinal) && line.Split(':') is [_, var titles, ..])
                bossTitlesToRoll = [.. titles.Split(',')];
            else if (Record.Parse(line) is { } record)
                records.Add(record);
        }
        Use = true;
    }

    public void PlayActionsAtTime(int? wave, float time)
    {
        var due = records.TakeWhile(record => record.wave == wave && record.timeSinceWaveStart == time).ToList();
        records.RemoveRange(0, due.Count);
        foreach (var record in due.Where(ShouldActionPlay).OrderBy(SortVal))
            PlayAction(record);
    }

    public virtual int GetRandomBossRolled(int round, string boss, int prefabCount) =>
        CassetteController.Instance.GetRandom(isPlayer: false, isBossWave: true).Range(0, prefabCount);

    protected virtual bool ShouldActionPlay(Record record) => true;

    protected virtual int SortVal(Record record) => record.Kind switch
    {
        "high-priority" => 0,
        "low-priority" => 50,
        _ => 10,
    };

    protected virtual void PlayAction(Record record) => Log.Warning($"Unimplemented action: {record.Kind}");
}
