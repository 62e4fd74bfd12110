/*
 * Simulates short-lived particles and draws them with one atlas call. Enabling starts a run with a
 * burst; each update then moves the living, emits new ones for the elapsed time and asks for a
 * repaint, and drawing turns the living into atlas entries. The first count entries of pieces are
 * the living ones, a rule that moving, emitting and drawing share. Positions are in the node's own
 * space with y upwards, and only drawing flips them.
 */
using System.Numerics;
using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Objects;
using SkiaSharp;

namespace Kestrane.Engine.Motion;

/// <summary>
/// Plays a particle effect: confetti, sparks, dust. Particles are emitted anywhere in the element's rectangle as soon as it is
/// enabled. A routine can wait for the last one to die.
/// </summary>
public sealed class Particles : Graphic, IWait
{
    const int Phases = 8;

    readonly ParticleEffect effect;
    readonly ParticleSheet sheet;
    Piece[] pieces = new Piece[16];
    SKRect[] areas = [];
    SKRotationScaleMatrix[] places = [];
    SKColor[] colors = [];
    int count;
    double left;
    /// <summary>
    /// The fraction of a particle carried over between updates, so that low rates still emit.
    /// </summary>
    double due;

    /// <summary>Prepares an effect.</summary>
    public Particles(ParticleEffect effect)
    {
        this.effect = effect;
        // Shapes are painted at the largest size, so smaller particles are scaled down. Without
        // tumbling one upright frame is enough.
        sheet = new(effect.Shapes, effect.Size.To, effect.Tumble == default ? 1 : Phases);
        CatchesTouches = false;
    }

    /// <summary>Destroys the node when the last particle is gone.</summary>
    public bool RemovesItself { get; init; }

    /// <summary>True when no particle is alive and emission has ended.</summary>
    public bool IsOver => count == 0 && left == 0;

    /// <summary>Starts the effect, even while particles of the previous run are alive.</summary>
    public void Play()
    {
        left = effect.Seconds;
        Start(effect.Burst);
    }

    /// <summary>Stops emission; live particles continue.</summary>
    public void Stop() => left = 0;

    /// <summary>Removes all particles.</summary>
    public void Clear()
    {
        Stop();
        count = 0;
        Repaint();
    }

    /// <inheritdoc/>
    public override void Draw(DrawContext context)
    {
        if (count == 0)
            return;
        // Start may have enlarged pieces; the three buffers must match its length because they are
        // filled by the same index.
        if (areas.Length != pieces.Length)
        {
            areas = new SKRect[pieces.Length];
            places = new SKRotationScaleMatrix[pieces.Length];
            colors = new SKColor[pieces.Length];
        }
        var (image, resolution) = PaintCache.Current.Get(sheet, sheet.Whole, context.Resolution);
        var cell = sheet.Cell * resolution;
        var corner = Node.Min + new Vector2(0, Node.Height);
        for (var i = 0; i < count; i++)
        {
            ref var piece = ref pieces[i];
            var progress = piece.Age / piece.Life;
            // Converts sheet pixels to units: size 20 on a sheet of size 30 at resolution 2 gives
            // 20 / 60, a third.
            var scale = piece.Size * effect.Growth.At(progress) / (sheet.Size * resolution);
            // The frames cover half a turn and then repeat. With 8 frames, a tip of 100 degrees
            // gives frame 4, and 190 gives frame 0 again.
            var phase = (int)(MathF.Abs(piece.Tip) / 180 * sheet.Phases) % sheet.Phases;
            var height = sheet.Height(phase) * cell;
            // Takes only the painted middle of the cell, so that flat frames don't draw empty
            // pixels.
            areas[i] = SKRect.Create(phase * cell, piece.Shape * cell + (cell - height) / 2, cell, height);
            places[i] = SKRotationScaleMatrix.CreateDegrees(
                scale, -piece.Turn, piece.Place.X - corner.X, corner.Y - piece.Place.Y, cell / 2, height / 2);
            var color = effect.EndColor is { } end ? ComponentTweens.Mix(piece.Color, end, progress) : piece.Color;
            // An easing curve may leave 0 to 1, which would overflow the byte.
            colors[i] = color.WithAlpha((byte)(color.Alpha * Math.Clamp(effect.Opacity.At(progress), 0, 1)));
        }
        // The whole arrays are passed on, so entries past count get a zero scale, or particles
        // from earlier frames would show up again.
        Array.Clear(places, count, places.Length - count);
        context.Atlas(image, areas, places, colors, Color, effect.Glows ? SKBlendMode.Plus : SKBlendMode.SrcOver);
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Play();

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Clear();

    /// <inheritdoc/>
    protected internal override void OnUpdate()
    {
        // An endless stream is a decoration, so it stops emitting while the player is idle.
        var rests = double.IsInfinity(left) && Node.Game.Clock.IsUnattended;
        if (IsOver || Time.Delta == 0 || (rests && count == 0))
            return;
        // Moves before emitting, so that new particles are first drawn at their starting point.
        Move(Time.Delta);
        // Cutting the last step to what is left makes left end at exactly 0, which IsOver tests
        // for.
        var delta = rests ? 0 : Math.Min(left, Time.Delta);
        left -= delta;
        // At a rate of 100 and steps of 0.016 s, 1.6 are due: one starts and 0.6 stays for the
        // next step.
        due += effect.Rate * delta;
        Start((int)due);
        due -= (int)due;
        Repaint();
        if (IsOver && RemovesItself)
            Node.Destroy();
    }

    void Move(float delta)
    {
        // Exponential decay keeps the drag independent of the frame rate.
        var drag = MathF.Exp(-effect.Drag * delta);
        var living = 0;
        for (var i = 0; i < count; i++)
        {
            var piece = pieces[i];
            piece.Age += delta;
            if (piece.Age >= piece.Life)
                continue;
            piece.Speed = (piece.Speed + effect.Gravity * delta) * drag;
            piece.Place += piece.Speed * delta;
            piece.Turn += piece.Spin * delta;
            piece.Tip += piece.Tumble * delta;
            // Closes the gaps that dead particles leave. The write index never passes the read
            // index, so no unread particle is overwritten.
            pieces[living++] = piece;
        }
        count = living;
    }

    void Start(int more)
    {
        // Rounds up to a power of two, so 10 living and 20 more need 32 places, and a steady
        // stream seldom reallocates.
        if (count + more > pieces.Length)
            Array.Resize(ref pieces, (int)BitOperations.RoundUpToPowerOf2((uint)(count + more)));
        var rng = Rng.Effects;
        for (; more > 0; more--)
        {
            var (sin, cos) = MathF.SinCos(Any(effect.Direction) * MathF.PI / 180);
            pieces[count++] = new()
            {
                Place = Node.Min + Node.Size * new Vector2((float)rng.Unit(), (float)rng.Unit()),
                Speed = new Vector2(cos, sin) * Any(effect.Speed),
                Turn = effect.Spin == default ? 0 : rng.Range(0f, 360),
                Spin = Any(effect.Spin),
                Tip = effect.Tumble == default ? 0 : rng.Range(0f, 360),
                Tumble = Any(effect.Tumble),
                Life = Any(effect.Life),
                Size = Any(effect.Size),
                Shape = rng.Range(0, effect.Shapes.Count),
                Color = rng.Pick(effect.Colors),
            };
        }

        // Draws anew on each call, so a particle's properties vary independently.
        float Any((float From, float To) range) => rng.Range(range.From, range.To);
    }

    /// <summary>
    /// A value type: Move changes a copy and must write it back.
    /// </summary>
    struct Piece
    {
        public Vector2 Place;
        public Vector2 Speed;
        public float Turn;
        public float Spin;
        public float Tip;
        public float Tumble;
        public float Age;
        public float Life;
        public float Size;
        public int Shape;
        public SKColor Color;
    }
}
