using System.Numerics;

namespace Kestrane.Engine.Sound;

/// <summary>
/// Turns the sound down where it would clip. It holds every stretch back by one, so that it can go down before a loud
/// moment, in a straight line, rather than cut its peaks off.
/// </summary>
sealed class Limiter(int stretch)
{
    const float Ceiling = 0.97f;

    // From silence back to full volume in 0.3 s.
    readonly float recovery = stretch / (0.3f * Mixer.Rate);
    readonly Vector2[] held = new Vector2[stretch];
    float heldGain = 1;
    float gain = 1;

    /// <summary>True while nothing can be heard because it was shut.</summary>
    public bool IsSilent => gain == 0;

    /// <summary>Takes the next stretch and gives the one before in its place.</summary>
    public void Pass(Span<Vector2> sound, bool shut)
    {
        var peak = Ceiling;
        foreach (var frame in sound)
            peak = Math.Max(peak, Math.Max(Math.Abs(frame.X), Math.Abs(frame.Y)));
        var nextGain = shut ? 0 : Ceiling / peak;

        // The gain at the seam suits both its neighbours, so every point of the line between two seams is low enough.
        var seam = Math.Min(Math.Min(heldGain, nextGain), gain + recovery);
        var step = (seam - gain) / stretch;
        for (var i = 0; i < stretch; i++)
        {
            gain += step;
            (sound[i], held[i]) = (held[i] * gain, sound[i]);
        }
        (gain, heldGain) = (seam, nextGain);
    }
}
