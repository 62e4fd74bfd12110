using System.Numerics;

namespace Kestrane.Game.Dormant.Ui.CoachMarks;

/// <summary>The positions of a coach mark's arrow and text, relative to the screen's centre.</summary>
public readonly record struct CoachMarkPlacement(bool PointsUp, Vector2 Arrow, Vector2 Text)
{
    public const float ArrowScale = 0.8f;

    const float ArrowTargetGap = 22;
    const float InlineTextGap = 18;
    const float EdgePadding = 30;

    public static readonly Vector2 InlineTextSize = new(700, 220);

    /// <summary>Puts them on the side of the target that has more room, and keeps them on the screen.</summary>
    public static CoachMarkPlacement Beside(Vector2 centre, Vector2 size, Vector2 screen, Vector2 arrowSize)
    {
        var isBelow = centre.Y >= 0;
        var (away, halfArrow) = (isBelow ? -1 : 1, arrowSize.Y * ArrowScale / 2);
        var arrowY = centre.Y + away * (size.Y / 2 + ArrowTargetGap + halfArrow);
        var textY = arrowY + away * (halfArrow + InlineTextGap + InlineTextSize.Y / 2);
        return new(
            isBelow,
            Within(new(centre.X, arrowY), (screen - arrowSize) / 2),
            Within(new(centre.X, textY), (screen - InlineTextSize) / 2 - new Vector2(EdgePadding)));
    }

    static Vector2 Within(Vector2 point, Vector2 reach) => Vector2.Max(-reach, Vector2.Min(point, reach));
}
