using System.Runtime.InteropServices;

namespace Thornvale.Stage.Tests;

public class SoundsTests
{
    readonly Game _game = new();
    readonly SoundClip _second = new("second", new short[44100]);

    void Pass(float seconds) { for (float t = 0; t < seconds - .001f; t += .05f) _game.Loop.Step(.05f); }

    [Fact]
    public void Sounds_end_by_themselves_and_loops_when_they_are_stopped()
    {
        var once = _game.Sounds.Play(_second);
        var loop = _game.Sounds.Play(_second, loop: true);
        var fast = _game.Sounds.Play(_second, pitch: 2);
        _game.Loop.TimeScale = 0; // sounds don't follow it
        Pass(.6f);
        Assert.Equal((true, true, false), (once.Playing, loop.Playing, fast.Playing));
        Pass(.9f);
        Assert.Equal((false, true), (once.Playing, loop.Playing));
        Assert.Equal(.5f, loop.Position, .1f);
        loop.Fade(0, 1);
        Pass(.5f);
        Assert.Equal(.5f, loop.Volume, .01f);
        loop.Volume = 1;
        loop.Stop(.5f);
        Pass(.3f);
        Assert.True(loop.Playing);
        Pass(.3f);
        Assert.Empty(_game.Sounds.Voices);
    }

    [Fact]
    public void An_output_gets_all_samples_in_order_however_slow_the_frames_are()
    {
        var output = new Recorder();
        _game.Sounds.Output = output;
        var samples = Enumerable.Range(0, 44100 * 5).Select(i => (short)(i / 10)).ToArray();
        var clip = new SoundClip("long", samples.Chunk(10_000), samples.Length, 44100, 1);
        _game.Sounds.Play(clip);
        for (int i = 0; i < 30; i++) { output.Play(1.7f); _game.Loop.Step(.3f); }
        Assert.Equal(samples, MemoryMarshal.Cast<byte, short>(output.Heard.ToArray()).ToArray());
        Assert.Equal((0, 1), (output.Gaps, output.Closed));
    }

    [Fact]
    public void A_loop_that_begins_in_the_middle_of_a_tone_does_not_click()
    {
        var output = new Recorder();
        _game.Sounds.Output = output;
        _game.Sounds.Play(new("tone", [.. Enumerable.Repeat((short)10_000, 5000)]), loop: true);
        output.Play(1);
        var heard = MemoryMarshal.Cast<byte, short>(output.Heard.ToArray()).ToArray();
        Assert.InRange(heard.Prepend((short)0).Zip(heard, (last, next) => Math.Abs(next - last)).Max(), 1, 100);
        Assert.Equal(10_000, heard[5000]); // the second round goes on at full strength
    }

    [Fact]
    public void Music_is_heard_as_soon_as_there_is_a_loudspeaker_and_goes_on_in_another_one()
    {
        _game.Sounds.Play(new("tone", [.. Enumerable.Repeat((short)10_000, 5000)]), loop: true);
        Pass(3);
        for (int i = 0; i < 2; i++)
        {
            var output = new Recorder();
            _game.Sounds.Output = output;
            output.Play(1);
            _game.Sounds.Output = null;
            Assert.Equal((88_200, 0, 2), (output.Heard.Count, output.Gaps, output.Closed)); // the stream and the output
        }
    }

    sealed class Recorder : ISoundOutput, ISoundStream
    {
        readonly Queue<byte> _waiting = new();
        bool _finished;
        public List<byte> Heard = new();
        public int Gaps, Closed;
        public int Queued => _waiting.Count;
        public bool Drained => _waiting.Count == 0;
        public ISoundStream Open(SoundClip clip) => this;
        public void Put(ReadOnlySpan<byte> samples) { foreach (byte b in samples) _waiting.Enqueue(b); }
        public void Finish() => _finished = true;
        public void SetVolume(float volume) { }
        public void SetPitch(float pitch) { }
        public void Play(float seconds)
        {
            for (int n = (int)(seconds * 44100) * 2; n > 0; n--)
                if (_waiting.TryDequeue(out byte b)) Heard.Add(b); else { if (!_finished) Gaps++; return; }
        }
        public void Dispose() => Closed++;
    }
}
