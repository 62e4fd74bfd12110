namespace Kestrane.ContentBuilder.Sounds;

/// <summary>Parts a sound at a pitch, which may move while it runs.</summary>
struct Filter(int rate)
{
    double band;
    double low;

    /// <summary>Takes the next sample and gives what lies around the pitch and what lies above it.</summary>
    /// <param name="input">The sample.</param>
    /// <param name="pitch">Where to part, in hertz.</param>
    /// <param name="width">How far around the pitch the band reaches: 1.4 is about two octaves, 0.1 nearly a tone.</param>
    public (double Band, double High) Pass(double input, double pitch, double width = 1.414)
    {
        // The bilinear state-variable filter: it stays stable and in tune however fast the pitch moves.
        var g = Math.Tan(Math.PI * Math.Min(pitch / rate, 0.49));
        var bandNow = (band + g * (input - low)) / (1 + g * (g + width));
        var lowNow = low + g * bandNow;
        band = 2 * bandNow - band;
        low = 2 * lowNow - low;
        return (bandNow * width, input - width * bandNow - lowNow);
    }
}
