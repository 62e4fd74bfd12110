/*
 * Draws the field's selection, text and caret, and converts between screen and text positions.
 * Draw first updates the scroll so that the caret is in view, then paints within a clip.
 * CharacterAt adds that same scroll to a touch, so it finds the letter that was last drawn there.
 * OnUpdate blinks the caret, counting from the moment that ShowCaret last stored.
 */
using System.Numerics;
using Kestrane.Engine.Core;
using Kestrane.Engine.Drawing;
using Kestrane.Engine.Interaction;
using Kestrane.Engine.UI;
using SkiaSharp;

namespace Kestrane.Engine.Typography;

public sealed partial class TextField
{
    /// <summary>
    /// The caret is shown for this long, then hidden for as long: 0.7 seconds after a move it is
    /// hidden, after 1.2 it is back.
    /// </summary>
    const double BlinkSeconds = 0.5;

    Vector2 scroll;
    double caretShownAt;
    bool isCaretVisible;

    /// <inheritdoc/>
    public override void Draw(DrawContext context)
    {
        var map = Map();
        var caretArea = map.AreaOf(caret, caret);
        // The area from a character to itself has no width, so the caret gets its thickness here.
        caretArea.Right += FontSize / 14;
        var (text, box) = (map.Layout.Size, context.Size);
        // In a box 100 wide with a text of 300, a caret at 150 to 152 moves the scroll from 0 to
        // 52; back at 20 it becomes 20. Without focus the text returns to its start.
        scroll = IsFocused
            ? new(
                Follow(scroll.X, caretArea.Left, caretArea.Right, text.X, box.X),
                Follow(scroll.Y, caretArea.Top, caretArea.Bottom, text.Y, box.Y))
            : default;

        var (surface, alpha) = (context.Surface, context.Alpha);
        surface.Save();
        surface.ClipRect(new SKRect(0, 0, context.Size.X, context.Size.Y));
        surface.Translate(-scroll.X, -scroll.Y);
        // AreaOf handles one line only, so the selection is cut at line ends. If the second line
        // starts at 5, selecting 3 to 7 fills 3 to 4 and then 5 to 7.
        for (var line = map.LineOf(From); IsFocused && From < To && line <= map.LineOf(To); line++)
        {
            var area = map.AreaOf(Math.Max(From, map.FirstOf(line)), Math.Min(To, map.LastOf(line)));
            surface.DrawRect(area, context.Fill(Color.WithAlpha(60)));
        }
        // The placeholder is drawn at half strength; the caret after it is not.
        context.Alpha = Text.Length > 0 ? alpha : alpha / 2;
        base.Draw(context);
        context.Alpha = alpha;
        if (isCaretVisible)
            surface.DrawRect(caretArea, context.Fill(Color));
        surface.Restore();
    }

    /// <inheritdoc/>
    protected internal override void OnUpdate() =>
        Change(ref isCaretVisible, IsFocused && (Time.UnscaledNow - caretShownAt) % (2 * BlinkSeconds) < BlinkSeconds);

    /// <inheritdoc/>
    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (!IsFocused)
            return;
        // Disabling a focused field ends the editing, so OnEnded is raised here too.
        KeyFocus.Target = null;
        OnFocusLost();
    }

    /// <summary>
    /// Restarts the blink, so the caret is visible right after a move. The repaint is needed
    /// because moving a visible caret leaves isCaretVisible unchanged.
    /// </summary>
    void ShowCaret()
    {
        caretShownAt = Time.UnscaledNow;
        Repaint();
    }

    int CharacterAt(Touch touch)
    {
        // Without a canvas above it, the touch's point is taken as it is.
        var point = Node.GetAbove<Canvas>()?.ScreenToWorld(touch.Point) ?? touch.Point;
        return Map().CharacterAt(HitTest.FromUpperLeft(Node, point) + scroll);
    }

    // Where the field is on screen, for the host to keep it in sight.
    SKRectI Pixels()
    {
        var canvas = Node.GetAbove<Canvas>();
        var (lower, _, upper, _) = Node.Corners();
        (lower, upper) = (canvas?.WorldToScreen(lower) ?? lower, canvas?.WorldToScreen(upper) ?? upper);
        // Screen points count from the bottom, this area from the top: on a screen 1000 high, an
        // upper edge at 300 becomes 700.
        return new((int)lower.X, (int)(Screen.Height - upper.Y), (int)upper.X, (int)(Screen.Height - lower.Y));
    }

    // A text that is larger than its box scrolls just far enough to show the caret.
    static float Follow(float scroll, float from, float to, float text, float box) =>
        Math.Max(Math.Min(Math.Min(scroll, Math.Max(0, text - box)), from), to - box);
}
