namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>The recording of a match, to be played back as an opponent. This game has no matches.</summary>
public class Cassette
{
    public List<Record> records = [];
    public CassetteMetadata CassetteMetadata = new();
    public List<string> bossTitlesToRoll = [];
    public List<string> bossTargetsV2 = [];
    public List<int> prebossHPs = [];

    public string GenerateRecordingContent() =>
        string.Concat(records.Select(record => $"{record.ToLine()}\n"))
        + $"Boss rolls:{string.Join(',', CassetteMetadata.Bosses)}\n"
        + $"Boss target nodes v2:{string.Join(',', bossTargetsV2)}\n"
        + $"Preboss HPs:{string.Join(',', prebossHPs)}\n";
}
