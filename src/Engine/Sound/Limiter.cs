using System.Numerics;

namespace Kestrane.Engine.Sound;

/// <summary>
/// Lowers the gain where the sound would clip. It looks one block ahead, so that it can ramp down before a loud moment rather
/// than cut off its peaks.
/// </summary>
sealed class Limiter(int blockSize)
{
    const float Ceiling = 0.97f;

    // From silence back to full volume in 0.3 s.
    readonly float recovery = blockSize / (0.3f * Mixer.Rate);
    readonly Vector2[] held = new Vector2[blockSize];
    float heldGain = 1;
    float gain = 1;

    /// <summary>True while it is fully muted.</summary>
    public bool IsSilent => gain == 0;

    /// <summary>Takes the next block and replaces it with the previous one, limited.</summary>
    public void Pass(Span<Vector2> sound, bool shut)
    {
        var peak = Ceiling;
        foreach (var frame in sound)
            peak = Math.Max(peak, Math.Max(Math.Abs(frame.X), Math.Abs(frame.Y)));
        var nextGain = shut ? 0 : Ceiling / peak;

        // The gain at a block boundary suits both blocks, so every point of the ramp between two boundaries is low enough.
        var seam = Math.Min(Math.Min(heldGain, nextGain), gain + recovery);
        var step = (seam - gain) / blockSize;
        for (var i = 0; i < blockSize; i++)
        {
            gain += step;
            (sound[i], held[i]) = (held[i] * gain, sound[i]);
        }
        (gain, heldGain) = (seam, nextGain);
    }
}
