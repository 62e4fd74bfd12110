using System.Numerics;
using Kestrane.Engine.Controls;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Objects;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Motion;

/// <summary>Tweens for components. They belong to the component, not to its node.</summary>
public static class ComponentTweens
{
    /// <summary>
    /// Fades a group to an opacity from 0 to 1, so steeply that one does not see through it for long: solid things are solid.
    /// </summary>
    public static Tween FadeTo(this FadeGroup group, float alpha, double seconds) =>
        group.Change(static group => group.Alpha, static (group, alpha) => group.Alpha = alpha, alpha, seconds)
            .Ease(Ease.OutQuint);

    /// <summary>Fades a picture or text to an opacity from 0 to 1, without changing its colour.</summary>
    public static Tween FadeTo(this Graphic graphic, float alpha, double seconds) =>
        graphic.Change(
            static graphic => graphic.Color.Alpha / 255f,
            static (graphic, alpha) => graphic.Color = graphic.Color.WithAlpha(ToByte(alpha * 255)),
            alpha,
            seconds);

    /// <summary>Changes the colour, opacity included.</summary>
    public static Tween ColorTo(this Graphic graphic, SKColor color, double seconds) =>
        new Change<Graphic, SKColor>(
            graphic, seconds, static graphic => graphic.Color, static (graphic, color) => graphic.Color = color, _ => color, Mix);

    /// <summary>Fills an image up to an amount from 0 to 1.</summary>
    public static Tween FillTo(this Image image, float amount, double seconds) =>
        image.Change(static image => image.FillAmount, static (image, amount) => image.FillAmount = amount, amount, seconds);

    /// <summary>Scrolls to a normalised position, see <see cref="ScrollView.Scrolled"/>.</summary>
    public static Tween ScrollTo(this ScrollView view, Vector2 scrolled, double seconds) =>
        new Change<ScrollView, Vector2>(
            view, seconds, view => view.Scrolled, (view, place) => view.Scrolled = place, _ => scrolled, Vector2.Lerp);

    /// <summary>Tweens any number of a component from its current value to an end value.</summary>
    public static Tween Change<T>(this T component, Func<T, float> get, Action<T, float> set, float to, double seconds)
        where T : Component =>
        new Change<T, float>(component, seconds, get, set, _ => to, float.Lerp);

    internal static SKColor Mix(SKColor a, SKColor b, float t) =>
        new(Part(a.Red, b.Red, t), Part(a.Green, b.Green, t), Part(a.Blue, b.Blue, t), Part(a.Alpha, b.Alpha, t));

    static byte Part(byte a, byte b, float t) => ToByte(float.Lerp(a, b, t));

    static byte ToByte(float value) => (byte)Math.Clamp(MathF.Round(value), 0, 255);
}
