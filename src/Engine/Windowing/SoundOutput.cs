using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Kestrane.Engine.Core;
using Kestrane.Engine.Sound;
using SDL;
using static SDL.SDL3;

namespace Kestrane.Engine.Windowing;

/// <summary>Lets the sound device pull what a game's mixer makes; without a device the game is silent.</summary>
sealed unsafe class SoundOutput : IDisposable
{
    readonly GCHandle mixer;
    SDL_AudioStream* stream;
    bool followsDefault;

    public SoundOutput(GameInstance game)
    {
        mixer = GCHandle.Alloc(Mixer.Of(game));

        SilenceAlsa();

        // The device takes this many frames at once: 10 ms, which is as late as a tap's sound may be.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "480"u8);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        followsDefault = Open(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK);
        if (!followsDefault)
            Log.Warning("[Sound] There is no sound device: the game is silent until one is connected.");
    }

    /// <summary>Takes a new device if there was none at the start. SDL may never call such a one the default.</summary>
    public void Welcome(in SDL_AudioDeviceEvent device)
    {
        if (!followsDefault && !device.recording)
            Open(device.which);
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(stream);
        mixer.Free();
    }

    bool Open(SDL_AudioDeviceID device)
    {
        SDL_DestroyAudioStream(stream);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(device, &format, &Fill, GCHandle.ToIntPtr(mixer));
        return SDL_ResumeAudioStreamDevice(stream);
    }

    // Where there is no sound card, this library fills the terminal with complaints; one line of our own is enough.
    static void SilenceAlsa()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
        {
            ((delegate* unmanaged<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)setHandler)(&Ignore);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* format)
    {
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint userData, SDL_AudioStream* stream, int needed, int total)
    {
        const int chunk = 256;
        var mixer = (Mixer)GCHandle.FromIntPtr(userData).Target!;
        var samples = stackalloc float[chunk];
        while (needed > 0)
        {
            var count = Math.Min(needed / sizeof(float), chunk);
            mixer.Read(new Span<float>(samples, count));
            SDL_PutAudioStreamData(stream, (nint)samples, count * sizeof(float));
            needed -= count * sizeof(float);
        }
    }
}
