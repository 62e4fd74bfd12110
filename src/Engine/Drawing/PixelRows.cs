using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using System.Runtime.Intrinsics.X86;
using SkiaSharp;

namespace Kestrane.Engine.Drawing;

/// <summary>
/// The <see cref="Blitter"/>'s arithmetic on rows of premultiplied pixels, eight at a time. Weights run from 0 to 256. A
/// pixel's even and odd channels are worked on apart, so that each has 16 bits for its product.
/// </summary>
static unsafe class PixelRows
{
    public const int Lanes = 8;
    public const uint White = uint.MaxValue;

    const uint Even = 0x00FF00FF;
    const uint Opaque = 0xFF000000;

    public static uint Premultiply(SKColor color) =>
        (uint)new SKColor(Share(color.Red, color), Share(color.Green, color), Share(color.Blue, color), color.Alpha);

    /// <summary>Lays pixels, multiplied by a premultiplied tint, over others.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Blend(uint* to, uint* from, int count, uint tint)
    {
        var done = 0;
        for (; done + Lanes <= count; done += Lanes)
        {
            var pixels = Vector256.Load(from + done);
            if (pixels != Vector256<uint>.Zero)
                Over(pixels, to + done, tint).Store(to + done);
        }
        if (done == count)
            return;
        var (rest, below) = (Vector256<uint>.Zero, Vector256<uint>.Zero);
        for (var i = done; i < count; i++)
            (((uint*)&rest)[i - done], ((uint*)&below)[i - done]) = (from[i], to[i]);
        below = Over(rest, (uint*)&below, tint);
        for (var i = done; i < count; i++)
            to[i] = ((uint*)&below)[i - done];
    }

    /// <summary>Makes a row that lies between two others.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Mix(uint* to, uint* upper, uint upperWeight, uint* lower, uint lowerWeight, int count)
    {
        var (above, below) = (Vector256.Create((ushort)upperWeight), Vector256.Create((ushort)lowerWeight));
        var done = 0;
        for (; done + Lanes <= count; done += Lanes)
            Sum(Vector256.Load(upper + done), above, Vector256.Load(lower + done), below).Store(to + done);
        for (; done < count; done++)
            to[done] = Sum(Vector256.Create(upper[done]), above, Vector256.Create(lower[done]), below).ToScalar();
    }

    /// <summary>
    /// Makes each pixel of the one at its column and, by its share, the next. It works in whole vectors: it writes and maps up to
    /// one beyond the count, and reads up to two beyond the last column.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Stretch(uint* to, uint* from, int* columns, uint* shares, int count)
    {
        for (var done = 0; done < count; done += Lanes)
        {
            var first = from + columns[done];
            var places = (Vector256.Load(columns + done) - Vector256.Create(columns[done])).AsUInt32();
            var share = Vector256.Load(shares + done).AsUInt16();
            Sum(Pick(first, places), Vector256.Create((ushort)256) - share, Pick(first + 1, places), share).Store(to + done);
        }
    }

    /// <summary>
    /// Makes a row of what lies along a line through an image; around it there is nothing. It writes whole vectors.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Follow(uint* to, uint* image, int pitch, SKSizeI size, Vector2 start, Vector2 step, int count)
    {
        var (one, whole) = (Vector256<int>.One, Vector256.Create((ushort)256));
        for (var done = 0; done < count; done += Lanes)
        {
            var steps = Vector256<float>.Indices + Vector256.Create((float)done);
            var (x, right) = Split(Vector256.Create(start.X) + steps * step.X);
            var (y, down) = Split(Vector256.Create(start.Y) + steps * step.Y);
            var (hasLeft, hasRight) = (IsBelow(x, size.Width), IsBelow(x + one, size.Width));
            var (hasUpper, hasLower) = (IsBelow(y, size.Height), IsBelow(y + one, size.Height));
            var at = y * pitch + x;
            var upper = Sum(
                Gather(image, at, hasUpper & hasLeft), whole - right, Gather(image + 1, at, hasUpper & hasRight), right);
            at += Vector256.Create(pitch);
            var lower = Sum(
                Gather(image, at, hasLower & hasLeft), whole - right, Gather(image + 1, at, hasLower & hasRight), right);
            Sum(upper, whole - down, lower, down).Store(to + done);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static (Vector256<int> Whole, Vector256<ushort> Share) Split(Vector256<float> places)
    {
        var fine = Avx.ConvertToVector256Int32(places * 256);
        var share = fine & Vector256.Create(255);
        return (fine >> 8, (share | share << 16).AsUInt16());
    }

    // Without their sign, negative places are too large as well.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<uint> IsBelow(Vector256<int> places, int end) =>
        Vector256.LessThan(places.AsUInt32(), Vector256.Create((uint)end));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<uint> Gather(uint* from, Vector256<int> places, Vector256<uint> wanted) =>
        Avx2.GatherMaskVector256(Vector256<uint>.Zero, from, places, wanted, sizeof(uint));

    static byte Share(byte channel, SKColor color) => (byte)((channel * color.Alpha + 127) / 255);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<uint> Over(Vector256<uint> pixels, uint* below, uint tint)
    {
        if (tint != White)
            pixels = Scale(pixels, Vector256.Create((tint & Even) + 0x10001), Vector256.Create((tint >> 8 & Even) + 0x10001));
        else if (Vector256.GreaterThanOrEqualAll(pixels, Vector256.Create(Opaque)))
            return pixels;
        var left = Vector256.Create(256u) - (pixels >> 24);
        left |= left << 16;
        return Vector256.AddSaturate(pixels.AsByte(), Scale(Vector256.Load(below), left, left).AsByte()).AsUInt32();
    }

    // A place beyond a vector picks zero from it.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<uint> Pick(uint* from, Vector256<uint> places) =>
        Vector256.Shuffle(Vector256.Load(from), places)
        | Vector256.Shuffle(Vector256.Load(from + Lanes), places - Vector256.Create((uint)Lanes));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<uint> Scale(Vector256<uint> pixels, Vector256<uint> even, Vector256<uint> odd) =>
        Join(EvenOf(pixels) * even.AsUInt16(), OddOf(pixels) * odd.AsUInt16());

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<uint> Sum(Vector256<uint> a, Vector256<ushort> ofA, Vector256<uint> b, Vector256<ushort> ofB) =>
        Join(EvenOf(a) * ofA + EvenOf(b) * ofB, OddOf(a) * ofA + OddOf(b) * ofB);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<ushort> EvenOf(Vector256<uint> pixels) => (pixels & Vector256.Create(Even)).AsUInt16();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<ushort> OddOf(Vector256<uint> pixels) => pixels.AsUInt16() >> 8;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector256<uint> Join(Vector256<ushort> even, Vector256<ushort> odd) =>
        (even >> 8).AsUInt32() | (odd.AsUInt32() & Vector256.Create(~Even));
}
