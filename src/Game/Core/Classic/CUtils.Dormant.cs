using System.Collections;
using System.Numerics;
using System.Text;
using Kestrane.Engine.Net;
using Kestrane.Game.Core.Online.Pages;
using SkiaSharp;

namespace Kestrane.Game.Core.Classic;

/// <content>Helpers of the classic word game that this game does not call.</content>
public static partial class CUtils
{
    const float Tolerance = 1e-7f;

    public static void ReloadScene(bool useScreenFader = false) => Load(Scenes.Active.Name, useScreenFader);

    /// <summary>The control point of a curved flight: the midpoint, moved to the left by a distance.</summary>
    public static Vector2 GetMiddlePoint(Vector2 begin, Vector2 end, float delta)
    {
        var way = end - begin;
        var middle = begin + way / 2;
        return way.Length() > 1e-5f ? middle + Vector2.Normalize(new(-way.Y, way.X)) * delta : middle;
    }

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

    /// <summary>A copy of the list, which stays as it is while children are added or destroyed.</summary>
    public static List<Node> GetChildren(Node parent) => [.. parent.Children];

    public static List<Node> GetActiveChildren(Node parent) => GetChildren(parent).FindAll(child => child.ActiveSelf);

    /// <summary>A component of the object that is tagged as the scene's controller, or null.</summary>
    public static T? GetGameController<T>()
        where T : Component =>
        Find.Tagged(ControllerTag)?.Get<T>();

    /// <summary>Whether a pixel lies outside the window by more than a margin.</summary>
    public static bool IsOutOfScreen(Vector2 pixel, float margin = 0) =>
        !SKRect.Inflate(SKRect.Create(Screen.Width, Screen.Height), margin, margin).Contains(pixel.X, pixel.Y);

    public static bool IsObjectSeenByCamera(Node node) => node.IsActive && !IsOutOfScreen(node.ToScreen(node.Middle));

    /// <summary>Sets the sorting order of a node and all its descendants.</summary>
    public static void ChangeSortingLayerRecursively(Node root, int order)
    {
        root.GetOrAdd<Canvas>();
        foreach (var layer in Find.Below<Canvas>(root, inactiveToo: true))
            (layer.OverridesSorting, layer.SortingOrder) = (true, order);
    }

    /// <summary>Tints everything that a part draws, texts included.</summary>
    public static void ChangeRendererColorRecursively(Node root, SKColor color) => Tint<Graphic>(root, color);

    /// <summary>Tints only the images of a part.</summary>
    public static void ChangeImageColorRecursively(Node root, SKColor color) => Tint<Image>(root, color);

    static void Tint<T>(Node root, SKColor color)
        where T : Graphic
    {
        foreach (var graphic in Find.Below<T>(root, inactiveToo: true))
            graphic.Color = color;
    }

    public static double GetCurrentTimeInDays() => GetCurrentTime() / TimeSpan.SecondsPerDay;

    public static double GetCurrentTimeInMills() => GetCurrentTime() * 1000;

    /// <summary>The address of a user's profile picture.</summary>
    public static string GetFacePictureURL(string id, string? type = null, int? width = null, int? height = null)
    {
        var url = new StringBuilder($"/{id}/picture?g");
        if (width is not null)
            url.Append($"&width={width}");
        if (height is not null)
            url.Append($"&height={height}");
        if (type is not null)
            url.Append($"&type={type}");
        return url.Append("&redirect=false").ToString();
    }

    /// <summary>Opens the store's page of another app.</summary>
    public static void OpenStore(string packageId)
    {
        JobWorker.OnLinkToStore.Raise();
        WebPages.Open($"{Settings.Current.StoreLink.Split('?')[0]}?id={Uri.EscapeDataString(packageId)}");
    }

    public static bool IsGameRated() => CPlayerPrefs.GetBool(RatedKey);

    public static bool IsLikedFbPage(string pageId) => CPlayerPrefs.GetBool(LikedKey(pageId));

    public static bool IsBuyItem() => CPlayerPrefs.GetBool(BoughtKey);

    public static string GetAndroidVersion() => CPlayerPrefs.GetString("android_version", "1.0");

    public static string GetIOSVersion() => CPlayerPrefs.GetString("ios_version", "1.0");

    public static string GetWindowsPhoneVersion() => CPlayerPrefs.GetString("wp_version", "1.0");
}
