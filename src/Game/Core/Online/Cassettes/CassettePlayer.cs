namespace Kestrane.Game.Core.Online.Cassettes;

/// <summary>Plays a cassette back. A game derives its own to give the actions a meaning; this game has none.</summary>
public class CassettePlayer : Cassette
{
    public bool Use { get; private set; }

    /// <summary>Why playback stopped; the first reason stays.</summary>
    public ShutdownCode ShutdownReason
    {
        get;
        set => field = field == ShutdownCode.NoShutdown || value == ShutdownCode.NoShutdown ? value : field;
    }

    /// <summary>Forgets the last match, and waits for the recording that the metadata describes.</summary>
    public void SetMetadata(CassetteMetadata cassetteDBinfo) =>
        (records, CassetteMetadata, Use, ShutdownReason) = ([], cassetteDBinfo, false, ShutdownCode.NoShutdown);

    /// <summary>Reads a recording and begins to use it. Lines that are no records are skipped.</summary>
    public virtual void SetRecording(string recording)
    {
        foreach (var line in recording.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            if (line.StartsWith("Boss rolls", StringComparison.Ordinal) && line.Split(':') is [_, var titles, ..])
                bossTitlesToRoll = [.. titles.Split(',')];
            else if (CassetteRecord.Parse(line) is { } record)
                records.Add(record);
        }
        (Use, ShutdownReason) = (true, ShutdownCode.NoShutdown);
    }

    public void PlayActionsAtTime(int? wave, float time)
    {
        var due = records.TakeWhile(record => record.wave == wave && record.timeSinceWaveStart == time).ToList();
        records.RemoveRange(0, due.Count);
        foreach (var record in due.OrderBy(SortVal))
            PlayAction(record);
    }

    protected virtual int SortVal(CassetteRecord record) => record.Kind switch
    {
        "high-priority" => 0,
        "low-priority" => 50,
        _ => 10,
    };

    protected virtual void PlayAction(CassetteRecord record) => Log.Warning($"Unimplemented action: {record.Kind}");
}
