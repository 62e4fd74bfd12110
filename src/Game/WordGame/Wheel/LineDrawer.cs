using System.Numerics;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Wheel;

/// <summary>Turns the finger's way over the wheel into a word, and hands that to the board when the finger is lifted.</summary>
public sealed class LineDrawer : Component
{
    const int Notes = 7;
    const float SecondsToBreath = 6;

    readonly List<int> path = [];

    // Where it was last, in pixels: the window may change its size meanwhile.
    Vector2 finger;
    float restedFor;
    bool isDragging;

    public required Pan Pan { get; init; }

    public required TextPreview Preview { get; init; }

    protected override void OnUpdate()
    {
        if (!MainController.Instance.IsPlaying)
        {
            GiveUp();
            return;
        }
        if (Pointer.WentDown)
            Begin();
        if (!isDragging)
        {
            Rest();
            return;
        }
        foreach (var pixel in Pointer.Way)
            Follow(pixel);
        Pan.Trace(path, Pan.FromScreen(Pointer.Point));
        if (Pointer.WentUp)
            End();
    }

    // A word that is half traced when the game loses the player's attention counts as never begun.
    protected override void OnFocus(bool focused)
    {
        if (!focused)
            GiveUp();
    }

    // While the player thinks, the wheel breathes now and then.
    void Rest()
    {
        if ((restedFor += Time.Delta) < SecondsToBreath)
            return;
        restedFor = 0;
        Pan.Breathe();
    }

    void Begin()
    {
        Cancel();
        isDragging = true;
        restedFor = 0;
        Preview.FadeIn();
        finger = Pointer.Way[0];
    }

    // A quick finger crosses letters between two frames.
    void Follow(Vector2 pixel)
    {
        var (from, to) = (Pan.FromScreen(finger), Pan.FromScreen(pixel));
        finger = pixel;
        var steps = 1 + (int)(Vector2.Distance(from, to) / (Pan.Reach / 2));
        for (var step = 1; step <= steps; step++)
            Touch(Vector2.Lerp(from, to, step / (float)steps));
    }

    void Touch(Vector2 point)
    {
        if (Pan.PlaceAt(point) is not { } place)
            return;
        if (path.Count > 1 && path[^2] == place)
            path.RemoveAt(path.Count - 1);
        else if (!path.Contains(place))
            path.Add(place);
        else
            return;
        Preview.Text = Pan.Spell(path);
        if (path.Count <= Notes)
            Sound.Play(Sound.Others.LetterSelectA + path.Count - 1);
    }

    void End()
    {
        var word = Preview.Text;
        Cancel();
        WordRegion.Instance.CheckAnswer(word);
    }

    void GiveUp()
    {
        if (isDragging)
            Preview.FadeOut();
        Cancel();
    }

    void Cancel()
    {
        if (!isDragging)
            return;
        isDragging = false;
        path.Clear();
        Pan.Trace(path, default);
    }
}
