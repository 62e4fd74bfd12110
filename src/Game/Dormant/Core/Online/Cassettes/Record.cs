using System.Globalization;

namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>One recorded action of a match. Its kind stands before the first ":".</summary>
public sealed record Record(int wave, float timeSinceWaveStart, string action)
{
    public string Kind => action.Split(':')[0];

    /// <summary>Reads a line that <see cref="ToLine"/> wrote; null for any other.</summary>
    public static Record? Parse(string line) =>
        line.Split(',', 2) is [var when, var action] && when.Split('#') is [var waveText, var timeText]
        && int.TryParse(waveText, CultureInfo.InvariantCulture, out var wave)
        && float.TryParse(timeText, CultureInfo.InvariantCulture, out var time)
            ? new(wave, time, action)
            : null;

    public string ToLine() => string.Create(CultureInfo.InvariantCulture, $"{wave}#{timeSinceWaveStart},{action}");

    public override string ToString() => $"[{wave}#{timeSinceWaveStart}] RECORDING {action}";
}
