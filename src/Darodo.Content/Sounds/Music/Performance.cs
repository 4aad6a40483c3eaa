/*
 * Mixes a song into interleaved stereo, block by block, as Read is called. Each block starts the
 * notes that are due, sums the sounding ones into the output and a mono send, then adds echo and
 * hall from that send. Blocks stop at step boundaries, so a note begins on its exact frame.
 * Position, sounding notes and echoes carry over between calls, while scores and recordings are
 * shared through a static cache.
 */
namespace Darodo.Content;

/// <summary>Plays a song as it is listened to.</summary>
sealed class Performance : ISoundStream
{
    const int BlockFrames = 256;
    const float EchoFeedback = 0.38f;
    const float Ceiling = 0.32f; // leaves room for the engines and the shots

    static readonly Cache<Song, (Score.Note Note, Recording Recording)[]> Scores = new(WithRecordings);

    readonly Song song;
    readonly (Score.Note Note, Recording Recording)[] score;
    readonly int length;
    readonly List<Sounding> sounding = [];
    readonly float[] send = new float[BlockFrames];
    readonly Reverb leftHall = new(1.9f);
    readonly Reverb rightHall = new(1.9f, spread: 37);
    readonly DelayLine leftEcho;
    readonly DelayLine rightEcho;
    int frame;
    int nextNote;

    public Performance(Song song, int startFrame)
    {
        this.song = song;
        score = Scores[song];
        length = song.Frames;
        leftEcho = new(song.FramesPerStep * 3);
        rightEcho = new(song.FramesPerStep * 3);
        frame = startFrame % length;
        // The score is sorted by step, so this count is also the index of the first note not yet
        // past. A note exactly on the frame still plays, but one begun earlier is not picked up
        // midway.
        nextNote = score.Count(each => each.Note.Step * song.FramesPerStep < frame);
    }

    /// <summary>
    /// Fills the whole span, which must hold whole left and right pairs.
    /// </summary>
    public void Read(Span<float> stereo)
    {
        while (!stereo.IsEmpty)
        {
            StartDueNotes();
            int toNextStep = song.FramesPerStep - frame % song.FramesPerStep;
            int frames = Math.Min(Math.Min(BlockFrames, toNextStep), stereo.Length / 2);
            MixNotes(stereo[..(frames * 2)]);
            AddSpace(stereo[..(frames * 2)]);
            stereo = stereo[(frames * 2)..];
            frame += frames;
            // The equality works because blocks stop at each step, so the length must be a whole
            // number of steps. Sounding notes and echoes are kept, and ring on over the loop.
            if (frame == length)
                frame = nextNote = 0;
        }
    }

    static (Score.Note, Recording)[] WithRecordings(Song song)
    {
        Dictionary<(Instrument, int Number, int Steps), Recording> recordings = [];
        return Array.ConvertAll(
            Score.Of(song),
            note =>
            {
                // Force is left out of the key because it is applied in the mix, so loud and soft
                // hits share a recording.
                var key = (note.Instrument, note.Number, note.Steps);
                if (!recordings.TryGetValue(key, out var recording))
                {
                    // Seeded anew for each recording, so that its noise does not hang on which
                    // notes were built before it.
                    Waves.SeedNoise(song.Name);
                    float seconds = note.Steps * song.FramesPerStep * Signal.Step;
                    recordings[key] = recording = new(note.Instrument.Play(Waves.Hertz(note.Number), seconds));
                }
                return (note, recording);
            }
        );
    }

    void StartDueNotes()
    {
        for (; nextNote < score.Length && score[nextNote].Note.Step * song.FramesPerStep <= frame; nextNote++)
            sounding.Add(new(score[nextNote].Note, score[nextNote].Recording, 0));
    }

    void MixNotes(Span<float> stereo)
    {
        stereo.Clear();
        Array.Clear(send);
        // Runs backwards, so that RemoveAt does not shift notes still to be visited.
        for (int n = sounding.Count - 1; n >= 0; n--)
        {
            var (note, recording, played) = sounding[n];
            var samples = recording.Read(played, stereo.Length / 2);
            float level = note.Instrument.Level * note.Force;
            // The squares of the two gains add up to twice the level squared, so panning keeps the
            // power: a pan of -0.85 gives about 1.36 left and 0.39 right.
            float left = level * MathF.Sqrt(1 - note.Instrument.Pan);
            float right = level * MathF.Sqrt(1 + note.Instrument.Pan);
            float space = level * note.Instrument.Space;
            for (int i = 0; i < samples.Length; i++)
            {
                float sample = (float)samples[i];
                stereo[2 * i] += sample * left;
                stereo[2 * i + 1] += sample * right;
                send[i] += sample * space;
            }
            if (samples.IsEmpty)
                sounding.RemoveAt(n);
            else
                sounding[n] = new(note, recording, played + samples.Length);
        }
    }

    void AddSpace(Span<float> stereo)
    {
        for (int i = 0; i < stereo.Length / 2; i++)
        {
            // Both outputs are read before either line is pushed, since each feeds the other. A
            // sound returns left at 0.6, right at 0.42, then left at 0.16, three steps apart; the
            // loop gain of 0.7 * 0.38 is below 1, so it dies away.
            float left = leftEcho.Oldest,
                right = rightEcho.Oldest;
            leftEcho.Push(send[i] * 0.6f + right * EchoFeedback);
            rightEcho.Push(left * 0.7f);
            stereo[2 * i] = Glue(stereo[2 * i] + left + leftHall.Next(send[i]));
            stereo[2 * i + 1] = Glue(stereo[2 * i + 1] + right + rightHall.Next(send[i]));
        }
    }

    /// <summary>
    /// Saturates the full mix first and scales it after, so the squeeze does not depend on Ceiling.
    /// </summary>
    static float Glue(float sample) => Signal.Saturate(sample) * Ceiling;

    readonly record struct Sounding(Score.Note Note, Recording Recording, int Played);
}
