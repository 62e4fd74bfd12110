using System.Numerics;

namespace Kestrane.Game.Features.Events.Jigsaw.Shapes;

/// <summary>The curve of a side with a knob: x runs along the side from 0 to 1, y away from it, in lengths of the side.</summary>
public static class JigsawBezierCurve
{
    public static readonly IReadOnlyList<Vector2> TemplateControlPoints =
    [
        new(0, 0), new(0.15f, 0), new(0.3f, 0), new(0.35f, 0),
        new(0.3f, 0.08f), new(0.25f, 0.2f), new(0.4f, 0.2f),
        new(0.5f, 0.22f), new(0.6f, 0.2f), new(0.6f, 0.2f),
        new(0.75f, 0.2f), new(0.7f, 0.08f), new(0.65f, 0),
    ];

    /// <summary>The whole side, to its straight end.</summary>
    public static readonly IReadOnlyList<Vector2> TemplateSamples =
    [
        .. SampleCurve(TemplateControlPoints, 12),
        .. Enumerable.Range(1, 4).Select(i => new Vector2(float.Lerp(0.65f, 1, i / 4f), 0)),
    ];

    public static Vector2 EvaluateCubic(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t)
    {
        var u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }

    /// <summary>Points along cubic segments that share their ends.</summary>
    public static List<Vector2> SampleCurve(IReadOnlyList<Vector2> controlPoints, int samplesPerSegment)
    {
        List<Vector2> points = [];
        for (var at = 0; at + 3 < controlPoints.Count; at += 3)
        {
            var (p0, p1, p2, p3) = (controlPoints[at], controlPoints[at + 1], controlPoints[at + 2], controlPoints[at + 3]);
            for (var step = at == 0 ? 0 : 1; step <= samplesPerSegment; step++)
                points.Add(EvaluateCubic(p0, p1, p2, p3, (float)step / samplesPerSegment));
        }
        return points;
    }
}
