using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tavix.Engine;

/// <summary>The machine's sound device. Music is decoded some seconds ahead, so that it continues while the game is busy.</summary>
public sealed unsafe class AudioDevice : IAudioDevice
{
    /// <summary>How far ahead music is decoded, in seconds.</summary>
    const float SecondsAhead = 3;
    const int ChunksPerSecond = 4;
    /// <summary>
    /// SDL clips a sum beyond full scale. So sounds are mixed at a fraction of their volume, and the <see cref="Limiter"/> makes up for it.
    /// </summary>
    const float Headroom = 32;
    static readonly TimeSpan Refill = TimeSpan.FromSeconds(.5);

    readonly SDL_AudioDeviceID device;
    readonly AppLog log;
    GCHandle self;
    Limiter? limiter;

    AudioDevice(SDL_AudioDeviceID device, AppLog log)
    {
        this.device = device;
        this.log = log;
        self = GCHandle.Alloc(this);
        SDL_SetAudioPostmixCallback(device, &OnMixed, GCHandle.ToIntPtr(self));
    }

    /// <summary>Called on the device's thread. The format changes when the player connects another device.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnMixed(nint handle, SDL_AudioSpec* format, float* samples, int bytes)
    {
        var device = (AudioDevice)GCHandle.FromIntPtr(handle).Target!;
        if (device.limiter?.Fits(format->channels, format->freq) != true) device.limiter = new(format->channels, format->freq);
        device.limiter.Apply(new(samples, bytes / sizeof(float)), Headroom);
    }

    /// <summary>Opens the machine's speaker; null if there is none. A window then opens the first one that is connected.</summary>
    public static AudioDevice? Open(AppLog log)
    {
        SilenceAlsa();
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) != 0 || SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            if (device != 0) return new(device, log);
        }
        log.Info($"There is no sound, since no audio device could be opened ({SDL_GetError()}).");
        return null;
    }

    /// <summary>Silences ALSA, which would otherwise fill the console with messages while it searches for a sound card.</summary>
    static void SilenceAlsa()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out nint alsa)) return;
        if (!NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out nint setHandler)) return;
        ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);

        [UnmanagedCallersOnly]
        static void Ignore()
        {
        }
    }

    public bool IsMuted { set => SDL_SetAudioDeviceGain(device, value ? 0 : 1); }

    public IPlayingSound Play(SoundClip clip, bool loops, float volume) => new PlayingSound(this, clip, loops, volume);

    public void Dispose()
    {
        SDL_CloseAudioDevice(device);
        self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    sealed class PlayingSound : IPlayingSound
    {
        readonly SDL_AudioStream* stream;
        readonly AppLog log;
        readonly SoundClip clip;
        readonly SoundClip.Reader reader;
        readonly Lock filling = new();
        readonly Timer? refills;
        bool isOver;

        public PlayingSound(AudioDevice device, SoundClip clip, bool loops, float volume)
        {
            log = device.log;
            this.clip = clip;
            reader = new(clip, loops);
            var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = clip.Channels, freq = clip.Rate };
            stream = SDL_CreateAudioStream(&format, &format);
            isOver = stream == null;
            Volume = volume;
            if (clip.IsDecoded) Fill();
            SDL_BindAudioStream(device.device, stream);
            if (!isOver) refills = new(_ => Fill(), null, TimeSpan.Zero, Refill);
        }

        public float Volume { set => SDL_SetAudioStreamGain(stream, value / Headroom); }

        /// <summary>Called on a timer's thread, where an exception would end the program.</summary>
        void Fill()
        {
            int length = clip.Rate / ChunksPerSecond * clip.Channels;
            float[] piece = ArrayPool<float>.Shared.Rent(length);
            try
            {
                while (Put(piece.AsSpan(0, length))) { }
            }
            catch (Exception e)
            {
                isOver = true;
                log.Error("a sound that stopped early", e);
            }
            ArrayPool<float>.Shared.Return(piece);
        }

        /// <summary>Queues the next piece if one is needed, and returns whether it did.</summary>
        bool Put(Span<float> piece)
        {
            lock (filling)
            {
                if (isOver || SDL_GetAudioStreamQueued(stream) >= SecondsAhead * clip.Rate * clip.Channels * sizeof(float)) return false;
                int read = reader.Read(piece);
                fixed (float* samples = piece) isOver = !SDL_PutAudioStreamData(stream, (nint)samples, read * sizeof(float)) || read < piece.Length;
                if (isOver) SDL_FlushAudioStream(stream);
                return true;
            }
        }

        public void Dispose()
        {
            lock (filling)
            {
                isOver = true;
                refills?.Dispose();
                reader.Dispose();
                SDL_DestroyAudioStream(stream);
            }
        }
    }
}
