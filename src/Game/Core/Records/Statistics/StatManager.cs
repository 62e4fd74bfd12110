using Kestrane.Services.Statistics;

namespace Kestrane.Game.Core.Records.Statistics;

/// <summary>
/// Keeps statistics of play on the device; the game records none yet. Recording only queues; the disk is waited for elsewhere.
/// </summary>
public sealed partial class StatManager : StrictSingleton<StatManager>
{
    const string FileName = "PlayerStats.bytes";

    List<GameStat> unwritten = [];
    StatDatabase? database;

    string FilePath => Path.Combine(Game.Options.DataFolder, FileName);

    StatDatabase Database => database ??= new(FilePath);

    protected override void OnCreated()
    {
        base.OnCreated();
        SaveGrabber.RegisterSavePath(FilePath);
    }

    protected override void OnLateUpdate() => Write();

    protected override void OnDisabled()
    {
        Write();
        database?.Dispose();
        database = null;
    }

    // What one frame has recorded is one transaction.
    void Write()
    {
        if (unwritten.Count == 0)
            return;
        Database.Write(unwritten);
        unwritten = [];
    }
}
