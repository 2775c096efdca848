using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Runtime;

/// <summary>
/// Small pictures that come, fly and go by themselves, in the world and on canvases. Where a value has two numbers, each
/// particle gets one between them.
/// </summary>
public sealed class Particles : Drawable
{
    private readonly List<Particle> all = [];
    private Matrix3x2 lastPlace;
    private float elapsed, due;

    public Particles() => BlocksPointer = false;

    /// <summary>A strip runs once through its pictures while a particle lives; without a sprite they are squares.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>How many come each second, and how many at once at the start.</summary>
    public float Rate { get; set; } = 10;
    public int Burst { get; set; }
    public int Most { get; set; } = 100;

    /// <summary>The seconds during which new ones come; 0 for ever.</summary>
    public float Duration { get; set; }

    /// <summary>Starts as if it had been running for long.</summary>
    public bool StartsFull { get; set; }

    /// <summary>Particles that are there stay where they are in the world when the object moves on.</summary>
    public bool StaysBehind { get; set; }

    /// <summary>How long each particle lives, in seconds.</summary>
    public Vector2 Life { get; set; } = new(1);

    /// <summary>Particles begin within an area of this size around the object's pivot.</summary>
    public Vector2 Area { get; set; }

    /// <summary>Where each one flies, in degrees counter-clockwise from the right.</summary>
    public Vector2 Direction { get; set; } = new(0, 360);

    /// <summary>How fast each one flies at first, in units each second.</summary>
    public Vector2 Speed { get; set; }

    /// <summary>Added to the speed each second, across and upward.</summary>
    public Vector2 Pull { get; set; }

    /// <summary>How fast each one turns, in degrees each second.</summary>
    public Vector2 Turn { get; set; }

    /// <summary>Factors of the sprite's size when one appears. In a template "size" is that of the box.</summary>
    public Vector2 Grain { get; set; } = new(1);

    /// <summary>More factors, and colors, that each one passes through in its life.</summary>
    public float[] Sizes { get; set; } = [1];
    public Color[] Colors { get; set; } = [Color.White];

    /// <summary>New ones are still coming.</summary>
    public bool IsPlaying { get; private set; }
    public int Count => all.Count;

    public void Play()
    {
        IsPlaying = true;
        elapsed = 0;
        due = Burst;
        // Grown one by one, the list would take memory in the middle of a quiet frame.
        all.EnsureCapacity(Math.Min(Most, Burst + 1 + (int)(Rate * Life.Y)));
        lastPlace = Box.ToRoot;
        if (!StartsFull) return;
        const float Step = 0.1f;
        for (float left = Life.Y; left > 0; left -= Step) Advance(Step);
    }

    /// <summary>Lets no more come; those that are there live on.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear() => all.Clear();

    protected internal override void OnEnable()
    {
        Clear();
        Play();
    }

    protected internal override void LateUpdate()
    {
        if (StaysBehind) StayBehind();
        Advance(Stage.Clock.Delta);
    }

    protected internal override void Draw(in Brush brush)
    {
        if (all.Count == 0) return;
        Vector2 size = Sprite?.Source.Size ?? Vector2.One;
        Vector2 low = new(float.MaxValue);
        Vector2 high = new(float.MinValue);
        foreach (ref readonly Particle one in CollectionsMarshal.AsSpan(all))
        {
            Vector2 reach = new(size.Length() * one.Size * Mix(Sizes, one.Age));
            low = Vector2.Min(low, one.At - reach);
            high = Vector2.Max(high, one.At + reach);
        }
        Rect area = new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        if (!brush.IsVisible(area)) return;
        ref DrawCommand command = ref brush.Add(this, DrawKind.Quads, area);
        command.Sprite = Sprite;
        foreach (ref readonly Particle one in CollectionsMarshal.AsSpan(all)) brush.Add(ref command, Show(one, size, low));
    }

    private Quad Show(in Particle one, Vector2 size, Vector2 origin)
    {
        Rect source = Sprite == null ? default : Sprite.Frames[(int)(one.Age * Sprite.FrameCount)].Source;
        Vector2 right = Vector2.Transform(new(size.X / 2, 0), Matrix3x2.CreateRotation(one.Angle)) * (one.Size * Mix(Sizes, one.Age));
        Vector2 up = new Vector2(-right.Y, right.X) * (size.Y / size.X);
        Vector2 at = one.At - origin;
        Color color = Mix(one.Age);
        return new(new(at - right + up, new(source.X, source.Y), color), new(at - right - up, new(source.X, source.Top), color),
            new(at + right - up, new(source.Right, source.Top), color), new(at + right + up, new(source.Right, source.Y), color));
    }

    private void Advance(float seconds)
    {
        Span<Particle> span = CollectionsMarshal.AsSpan(all);
        int kept = 0;
        for (int i = 0; i < span.Length; i++)
        {
            Particle one = span[i];
            one.Age += seconds / one.Life;
            if (one.Age >= 1) continue;
            one.Speed += Pull * seconds;
            one.At += one.Speed * seconds;
            one.Angle += one.Turn * seconds;
            span[kept++] = one;
        }
        all.RemoveRange(kept, all.Count - kept);
        if (!IsPlaying) return;
        for (due += Rate * seconds; due >= 1; due--)
            if (all.Count < Most) all.Add(Create());
        elapsed += seconds;
        IsPlaying = Duration <= 0 || elapsed < Duration;
    }

    private Particle Create()
    {
        (float sin, float cos) = MathF.SinCos(Degrees(Direction));
        return new()
        {
            At = new Vector2(Random.Shared.NextSingle() - 0.5f, Random.Shared.NextSingle() - 0.5f) * Area,
            Speed = new Vector2(cos, sin) * Between(Speed),
            Life = Math.Max(0.01f, Between(Life)),
            Size = Between(Grain),
            Turn = Degrees(Turn),
        };
    }

    /// <summary>Gives each the place in the moved object that is its old one in the world.</summary>
    private void StayBehind()
    {
        Matrix3x2 place = Box.ToRoot;
        if (place == lastPlace || !Matrix3x2.Invert(place, out Matrix3x2 back)) return;
        Matrix3x2 moved = lastPlace * back;
        foreach (ref Particle one in CollectionsMarshal.AsSpan(all)) one.At = Vector2.Transform(one.At, moved);
        lastPlace = place;
    }

    private static float Between(Vector2 range) => float.Lerp(range.X, range.Y, Random.Shared.NextSingle());

    private static float Degrees(Vector2 range) => float.DegreesToRadians(Between(range));

    private static float Mix(float[] steps, float share)
    {
        (int from, int to, float between) = Steps(steps.Length, share);
        return float.Lerp(steps[from], steps[to], between);
    }

    private Color Mix(float share)
    {
        (int from, int to, float between) = Steps(Colors.Length, share);
        return Color.Mix(Colors[from], Colors[to], between);
    }

    private static (int From, int To, float Between) Steps(int count, float share)
    {
        float place = share * (count - 1);
        int from = (int)place;
        return (from, Math.Min(from + 1, count - 1), place - from);
    }

    /// <summary>The age is the share of its life that has passed; angles are in radians.</summary>
    private struct Particle
    {
        public Vector2 At, Speed;
        public float Age, Life, Size, Angle, Turn;
    }
}
