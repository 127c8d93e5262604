/*
 * Opens the default playback device through SDL and gives each sound a stream of its own, bound to
 * that device. Timer callbacks on pool threads top up the streams from their clips' readers, so
 * playback does not wait for a frame of the game. A lock in each sound keeps refilling and
 * disposal apart.
 */
using System.Buffers;
using SDL;
using static SDL.SDL3;

namespace Tavix.Engine;

/// <summary>The machine's sound device. Music is kept decoded some seconds ahead, so that it goes on however busy the game is.</summary>
public sealed unsafe class Speaker : ISpeaker
{
    const float Ahead = 3;
    static readonly TimeSpan Refill = TimeSpan.FromSeconds(.5);

    readonly SDL_AudioDeviceID device;

    Speaker(SDL_AudioDeviceID device) => this.device = device;

    /// <summary>The speaker of this machine, or nothing if it has none.</summary>
    public static Speaker? Open(Log log)
    {
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            if (device != 0) return new(device);
            // Balances the successful initialisation above, since SDL counts them.
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
        log.Info($"The game is silent: {SDL_GetError()}");
        return null;
    }

    public bool IsMuted { set => SDL_SetAudioDeviceGain(device, value ? 0 : 1); }

    public ISounding Play(SoundClip clip, bool loops, float volume) => new Sounding(device, clip, loops, volume);

    public void Dispose()
    {
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    sealed class Sounding : ISounding
    {
        readonly SDL_AudioStream* stream;
        readonly SoundClip clip;
        readonly SoundClip.Reader reader;
        readonly Lock filling = new();
        readonly Timer? refills;
        bool isOver;

        public Sounding(SDL_AudioDeviceID device, SoundClip clip, bool loops, float volume)
        {
            this.clip = clip;
            reader = new(clip, loops);
            var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = clip.Channels, freq = clip.Rate };
            stream = SDL_CreateAudioStream(&format, &format);
            Volume = volume;
            // A decoded clip is filled before the stream is bound, so it has samples from the
            // start. Any other clip gets its first samples from the timer, which keeps decoding
            // off the caller's thread.
            if (clip.IsDecoded) Fill();
            SDL_BindAudioStream(device, stream);
            if (!isOver) refills = new(_ => Fill(), null, TimeSpan.Zero, Refill);
        }

        public float Volume { set => SDL_SetAudioStreamGain(stream, value); }

        void Fill()
        {
            float[] piece = ArrayPool<float>.Shared.Rent(clip.Rate / 4 * clip.Channels);
            // Timer callbacks can overlap if one takes longer than the interval. The limit is in
            // bytes: 3 s of stereo at 48000 Hz are 1,152,000.
            lock (filling)
                while (!isOver && SDL_GetAudioStreamQueued(stream) < Ahead * clip.Rate * clip.Channels * sizeof(float))
                {
                    // The rented array may be longer than requested, so its length is rounded down
                    // to whole frames of all channels.
                    int length = piece.Length / clip.Channels * clip.Channels, read = reader.Read(piece.AsSpan(0, length));
                    fixed (float* samples = piece) SDL_PutAudioStreamData(stream, (nint)samples, read * sizeof(float));
                    isOver = read < length;
                    // Lets the stream hand out the last samples, which it may otherwise hold back
                    // while waiting for more.
                    if (isOver) SDL_FlushAudioStream(stream);
                }
            ArrayPool<float>.Shared.Return(piece);
        }

        public void Dispose()
        {
            lock (filling)
            {
                // Disposing the timer does not wait for a running callback. One that gets the lock
                // later sees this and leaves the destroyed stream alone.
                isOver = true;
                refills?.Dispose();
                reader.Dispose();
                SDL_DestroyAudioStream(stream);
            }
        }
    }
}
