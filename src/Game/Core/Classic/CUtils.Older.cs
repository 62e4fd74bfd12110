using System.Collections;
using System.Numerics;
using Kestrane.Engine.Net;

namespace Kestrane.Game.Core.Classic;

/// <content>Flags, probes and geometry that nothing in the game needs at present.</content>
public static partial class CUtils
{
    const float Tolerance = 1e-7f;

    public static bool IsAdsRemoved
    {
        get => CPlayerPrefs.GetBool("remove_ads");
        set => CPlayerPrefs.SetBool("remove_ads", value);
    }

    public static bool IsGameInitialized
    {
        get => CPlayerPrefs.GetBool("init_game");
        set => CPlayerPrefs.SetBool("init_game", value);
    }

    public static bool IsLoggedInFb
    {
        get => CPlayerPrefs.GetBool("logged_in_fb");
        set => CPlayerPrefs.SetBool("logged_in_fb", value);
    }

    public static int GameVersionCode
    {
        get => CPlayerPrefs.GetInt("game_version_code");
        set => CPlayerPrefs.SetInt("game_version_code", value);
    }

    public static int AutoSignInGps
    {
        get => CPlayerPrefs.GetInt("auto_sign_in_gps");
        set => CPlayerPrefs.SetInt("auto_sign_in_gps", value);
    }

    /// <summary>Asks a web address, and reports whether it answered.</summary>
    public static IEnumerator CheckConnection(string address, Action<bool> report)
    {
        using var call = WebCall.Get(address);
        yield return call;
        report(call.Result == WebResult.Success);
    }

    /// <summary>Asks a web address, and calls back only when it does not answer.</summary>
    public static IEnumerator CheckDisconnection(string address, Action onDisconnected) =>
        CheckConnection(address, isConnected => (isConnected ? null : onDisconnected)?.Invoke());

    /// <summary>The text of a resource; empty where there is none.</summary>
    public static string ReadFileContent(string path) => Resources.Bundle.Text(path) ?? "";

    /// <summary>A picture of a sheet by its name, or null.</summary>
    public static Picture? GetSprite(string sheet, string name) =>
        Resources.Pictures(sheet).FirstOrDefault(picture => picture.Name == name);

    public static bool EqualVector3(Vector3 first, Vector3 second) => (first - second).LengthSquared() <= Tolerance;

    public static string[] SeparateLines(string text) => text.ReplaceLineEndings("\n").Split('\n');

    public static Vector2 RotatePointAroundPivot(Vector2 point, Vector2 pivot, float degrees) =>
        Vector2.Transform(point, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees), pivot));

    /// <summary>1 if a point lies on or to the left of the line between two others, else -1.</summary>
    public static int GetSign(Vector2 from, Vector2 to, Vector2 point) => Vector2.Cross(to - from, point - from) < 0 ? -1 : 1;

    /// <summary>Picks a random index, weighted by the given probabilities.</summary>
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
