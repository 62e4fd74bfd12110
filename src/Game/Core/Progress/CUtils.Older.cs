using System.Numerics;

namespace Kestrane.Game.Core.Progress;

/// <content>What only the screens of older games need.</content>
public static partial class CUtils
{
    public static bool IsAdsRemoved { get => CPlayerPrefs.GetBool("remove_ads"); set => CPlayerPrefs.SetBool("remove_ads", value); }

    public static bool IsGameInitialized { get => CPlayerPrefs.GetBool("init_game"); set => CPlayerPrefs.SetBool("init_game", value); }

    public static bool IsLoggedInFb { get => CPlayerPrefs.GetBool("logged_in_fb"); set => CPlayerPrefs.SetBool("logged_in_fb", value); }

    public static string[] SeparateLines(string text) => text.ReplaceLineEndings("\n").Split('\n');

    public static Vector2 RotatePointAroundPivot(Vector2 point, Vector2 pivot, float degrees) =>
        Vector2.Transform(point, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees), pivot));

    /// <summary>1 where a point lies to the left of the way from one place to another, or on it; else -1.</summary>
    public static int GetSign(Vector2 from, Vector2 to, Vector2 point) => Vector2.Cross(to - from, point - from) < 0 ? -1 : 1;

    public static List<Node> GetActiveChildren(Node parent) => [.. parent.Children.Where(child => child.ActiveSelf)];

    /// <summary>Draws an index; each is as likely as its weight.</summary>
    public static int ChooseRandomWithProbs(params IReadOnlyList<float> weights)
    {
        var draw = Rng.Shared.Range(0f, weights.Sum());
        for (var index = 0; index < weights.Count - 1; index++)
        {
            if ((draw -= weights[index]) < 0)
                return index;
        }
        return weights.Count - 1;
    }
}
