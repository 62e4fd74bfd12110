using System.Numerics;

namespace Kestrane.ContentBuilder.Sounds;

/// <summary>Swings at a pitch that may move: as a pure tone, or as noise that spreads around it.</summary>
sealed class Wave(int rate, double width, Random random)
{
    Filter coarse = new(rate);
    Filter fine = new(rate);
    Complex place = Complex.One;
    Complex step;
    double stepPitch;

    public double Next(double pitch) => width > 0 ? Noise(pitch) : Tone(pitch);

    // Turning a pointer on is many times faster than asking for a sine.
    double Tone(double pitch)
    {
        if (pitch != stepPitch)
            step = Complex.FromPolarCoordinates(1, Math.Tau * pitch / rate);
        stepPitch = pitch;
        return (place *= step).Imaginary;
    }

    double Noise(double pitch)
    {
        var rough = coarse.Pass(2 * random.NextDouble() - 1, pitch, width).Band;
        return fine.Pass(rough, pitch, width).Band;
    }
}
