using System.Numerics;
using System.Runtime.InteropServices;
using Kestrane.Engine.Core;

namespace Kestrane.Engine.Sound;

/// <summary>Mixes everything that the running game plays. The host pulls the result on the audio thread.</summary>
public sealed class Mixer
{
    /// <summary>The sample rate; a frame is one sample per channel.</summary>
    public const int Rate = 48_000;

    // A sound is heard after at most two blocks, 5 ms.
    const int BlockSize = 128;

    static readonly PerGame<Mixer> mixer = new(() => new());

    readonly Lock gate = new();
    readonly List<Voice> voices = new(64);
    readonly Vector2[] ready = new Vector2[BlockSize];
    readonly Limiter limiter = new(BlockSize);
    int taken = BlockSize;

    /// <summary>The running game's mixer.</summary>
    public static Mixer Current => mixer.Value;

    /// <summary>The volume of everything, from 0 to 1.</summary>
    public float Volume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>The volume of all sources that are not music, from 0 to 1.</summary>
    public float EffectsVolume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>The volume of all music, from 0 to 1.</summary>
    public float MusicVolume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    internal bool IsPaused { get; set; }

    /// <summary>The mixer of a given game, for threads that belong to none.</summary>
    public static Mixer Of(GameInstance game) => mixer.Of(game);

    /// <summary>Fills a buffer with the next samples: interleaved stereo, from -1 to 1, at <see cref="Rate"/>.</summary>
    public void Read(Span<float> stereo)
    {
        for (var rest = MemoryMarshal.Cast<float, Vector2>(stereo); rest.Length > 0;)
        {
            if (taken == BlockSize)
                Mix();
            var count = Math.Min(rest.Length, BlockSize - taken);
            ready.AsSpan(taken, count).CopyTo(rest);
            rest = rest[count..];
            taken += count;
        }
    }

    internal void Add(Voice voice)
    {
        lock (gate)
        {
            // A sound that ended a second ago is still here only if no device is pulling samples.
            voices.RemoveAll(static voice => voice.End < Time.UnscaledNow - 1);
            voices.Add(voice);
        }
    }

    void Mix()
    {
        taken = 0;
        Array.Clear(ready);
        if (IsPaused && limiter.IsSilent)
            return;
        lock (gate)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                if (!voices[i].Mix(ready, Volume * (voices[i].IsMusic ? MusicVolume : EffectsVolume)))
                    voices.RemoveAt(i);
            }
        }
        limiter.Pass(ready, IsPaused);
    }
}
