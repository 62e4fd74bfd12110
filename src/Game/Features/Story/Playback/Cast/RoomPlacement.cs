/*
 * Works on centres rather than edges: GetSafeCenterRange narrows the room to the x values where
 * even the widest character is clear, and Arrange fits the group into that range. Several
 * characters keep their proportions through ScaledRelativePositions, shrunk if need be. When that
 * would bring a pair too close, MinimumSpacingPositions sets them side by side around the middle.
 * An empty list throws, as Min and Max have no value for it.
 */
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Cast;

/// <summary>Moves characters sideways, as little as it takes, so that none stands under an event button or in another.</summary>
public static class RoomPlacement
{
    const float RoomCharacterObstacleClearance = 20;
    const float RoomSafePositionEpsilon = 0.5f;

    /// <summary>The x for the middle of each character. In all rectangles Top is the lower y.</summary>
    /// <param name="characters">Where they would stand on their marks, from left to right.</param>
    /// <param name="room">The container.</param>
    /// <param name="obstacles">Buttons at its left and right edge.</param>
    public static float[] Arrange(IReadOnlyList<SKRect> characters, SKRect room, IEnumerable<SKRect> obstacles)
    {
        var (min, max) = GetSafeCenterRange(characters, room, obstacles);
        if (characters is [var only])
            return [Math.Clamp(only.MidX, min, max)];
        var pairs = characters.Zip(characters.Skip(1), (left, right) =>
            (Gap: right.MidX - left.MidX, Needed: (left.Width + right.Width) / 2 + RoomCharacterObstacleClearance)).ToList();
        var isRoomy = pairs.Sum(pair => pair.Needed) <= max - min;
        // The gaps add up to the distance between the outer centres. Centres -300, 0 and 500 in a
        // range of -300 to 300 give 600 / 800 = 0.75; at widths of 200 a pair needs 220, and 220 /
        // 300 is below 0.75, so the group is scaled.
        var scale = Math.Min(1, (max - min) / Math.Max(RoomSafePositionEpsilon, pairs.Sum(pair => pair.Gap)));
        return isRoomy && pairs.TrueForAll(pair => pair.Gap > RoomSafePositionEpsilon && pair.Needed / pair.Gap <= scale)
            ? ScaledRelativePositions(characters, scale, min, max)
            : MinimumSpacingPositions(characters, isRoomy ? RoomCharacterObstacleClearance : 0, (min + max) / 2);
    }

    static (float Min, float Max) GetSafeCenterRange(IReadOnlyList<SKRect> characters, SKRect room, IEnumerable<SKRect> obstacles)
    {
        var (low, high) = (characters.Min(one => one.Top), characters.Max(one => one.Bottom));
        var half = characters.Max(one => one.Width) / 2;
        var (min, max) = (room.Left + half, room.Right - half);
        foreach (var obstacle in obstacles.Where(obstacle => low < obstacle.Bottom && high > obstacle.Top))
        {
            if (obstacle.MidX < 0)
                min = Math.Max(min, obstacle.Right + half + RoomCharacterObstacleClearance);
            else
                max = Math.Min(max, obstacle.Left - half - RoomCharacterObstacleClearance);
        }
        // Math.Clamp throws when min exceeds max, so a crossed range shrinks to its middle: 40 and
        // -20 both become 10.
        return min <= max ? (min, max) : ((min + max) / 2, (min + max) / 2);
    }

    static float[] ScaledRelativePositions(IReadOnlyList<SKRect> characters, float scale, float min, float max)
    {
        var anchor = min <= 0 && max >= 0 ? 0 : (min + max) / 2;
        var targets = characters.Select(one => anchor + (one.MidX - anchor) * scale).ToArray();
        // The scaled group is no wider than the range, so one shift brings both ends in: -225, 0,
        // 375 moves by -75 to -300, -75, 300.
        var shift = targets[0] < min ? min - targets[0] : Math.Min(0, max - targets[^1]);
        return Array.ConvertAll(targets, x => x + shift);
    }

    static float[] MinimumSpacingPositions(IReadOnlyList<SKRect> characters, float gap, float middle)
    {
        var targets = new float[characters.Count];
        for (var i = 1; i < targets.Length; i++)
            targets[i] = targets[i - 1] + (characters[i - 1].Width + characters[i].Width) / 2 + gap;
        // The first target is 0, so half of the last is the group's middle: widths 200, 100, 200
        // with a gap of 20 give 0, 170, 340, then -170, 0, 170 around 0.
        return Array.ConvertAll(targets, x => x + middle - targets[^1] / 2);
    }
}
