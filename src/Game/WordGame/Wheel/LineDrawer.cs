using System.Numerics;
using System.Runtime.InteropServices;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.WordGame.Wheel;

/// <summary>Turns the finger's path over the wheel into a word, and hands that to the board when the finger is lifted.</summary>
public sealed class LineDrawer : StrictSingleton<LineDrawer>
{
    /// <summary>How near to a letter's middle a resting finger must be.</summary>
    public const float RADIUS = 60;

    // Where a finger begins, turns or lifts, it means the nearest letter. Where it runs straight on, it must come very near,
    // since it passes letters on its way to others.
    const float EndRadius = 100;
    const float PassRadius = 35;
    const float TrailStep = 20;
    const double SecondsToRest = 0.1;

    const int Notes = 7;
    const float IdleSecondsToWave = 6;

    /// <summary>Raised as long as a finger is on the screen and words can be traced.</summary>
    public static readonly Signal KillFtue = new();

    readonly List<int> currentIndexes = [];
    readonly List<Vector2> points = [];

    // The finger's path in even steps, so that neither its speed nor its tremor matters.
    readonly List<Vector2> trail = [];
    double lastStep;
    double lastStir = Time.Ambient;
    bool isDragging;
    bool wasPlaying;

    public LineDrawer() => AutoFlagDDOL = false;

    public required Pan Pan { get; init; }

    public required TextPreview TextPreview { get; init; }

    /// <summary>The place that is nearest to a point; -1 where there is none.</summary>
    public static int GetNearestPosition(Vector2 point, List<Vector2> letters)
    {
        var nearest = -1;
        for (var place = 0; place < letters.Count; place++)
        {
            if (nearest < 0 || Vector2.Distance(point, letters[place]) < Vector2.Distance(point, letters[nearest]))
                nearest = place;
        }
        return nearest;
    }

    /// <summary>Forgets the word that is traced.</summary>
    public void ResetForLoadingDailyChallenge()
    {
        isDragging = false;
        currentIndexes.Clear();
        Draw(default);
    }

    protected override void OnUpdate()
    {
        // The tap that opens the game screen is no touch of the wheel.
        var isListening = wasPlaying;
        wasPlaying = MainController.Instance.IsPlaying;
        if (!wasPlaying || !isListening)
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
        KillFtue.Raise();
        foreach (var pixel in Pointer.Way)
            Follow(Pan.FromScreen(pixel));
        var finger = Pan.FromScreen(Pointer.Point);
        if (Pointer.WentUp)
            Touch(finger, EndRadius);
        else if (Time.Now - lastStep > SecondsToRest)
            Touch(finger, RADIUS);
        Draw(finger);
        if (Pointer.WentUp)
            End();
    }

    // A half traced word is dropped when the window loses focus.
    protected override void OnFocus(bool focused)
    {
        if (!focused)
            GiveUp();
    }

    static void PlayLetterSound(int index)
    {
        if (index <= Notes)
            Sound.Play(Sound.Others.LetterSelectA + index - 1);
    }

    // An idle wheel waves now and then.
    void Rest()
    {
        if (Time.Ambient - lastStir < IdleSecondsToWave)
            return;
        lastStir = Time.Ambient;
        Pan.Breathe();
    }

    void Begin()
    {
        ResetForLoadingDailyChallenge();
        isDragging = true;
        lastStir = Time.Ambient;
        TextPreview.ClearText();
        TextPreview.FadeIn();
        lastStep = Time.Now;
        trail.Clear();
        trail.Add(Pan.FromScreen(Pointer.Way[0]));
        Touch(trail[0], EndRadius);
    }

    // A quick finger crosses letters between two frames.
    void Follow(Vector2 finger)
    {
        while (Vector2.Distance(trail[^1], finger) >= TrailStep)
        {
            lastStep = Time.Now;
            trail.Add(trail[^1] + TrailStep * Vector2.Normalize(finger - trail[^1]));
            Pass();
        }
    }

    void Pass()
    {
        // Two steps ahead: a letter lights up as soon as the finger heads for it.
        Touch(3 * trail[^1] - 2 * trail[^2], PassRadius);
        if (trail is not [.., var before, _, _, var bend, _, _, var after])
            return;

        // Hands cut corners, so the letter lies outside the bend. The sharper that is, the surer a letter is meant.
        var outwards = bend - (before + after) / 2;
        Touch(bend + outwards, Math.Min(PassRadius + 2 * outwards.Length(), EndRadius));
    }

    void Touch(Vector2 point, float radius)
    {
        var place = GetNearestPosition(point, Pan.LetterPositions);
        if (place < 0 || Vector2.Distance(point, Pan.LetterPositions[place]) >= radius)
            return;
        if (currentIndexes.Count > 1 && currentIndexes[^2] == place)
            currentIndexes.RemoveAt(currentIndexes.Count - 1);
        else if (!currentIndexes.Contains(place))
            currentIndexes.Add(place);
        else
            return;
        trail.RemoveRange(0, trail.Count - 1); // A corner counts for one letter.
        ToastController.Leave(); // It would lie on the word.
        TextPreview.SetIndexes(currentIndexes);
        PlayLetterSound(currentIndexes.Count);
    }

    void Draw(Vector2 finger)
    {
        BuildPoints(finger);
        Pan.Line.Show(CollectionsMarshal.AsSpan(points));
        Pan.Mark(currentIndexes);
    }

    // Through the letters, and on to the finger once it has left the last one.
    void BuildPoints(Vector2 finger)
    {
        points.Clear();
        foreach (var place in currentIndexes)
            points.Add(Pan.LetterPositions[place]);
        if (points.Count == 1 || (points.Count > 1 && Vector2.Distance(finger, points[^1]) >= RADIUS))
            points.Add(finger);
    }

    void End()
    {
        Vector2[] path = [.. currentIndexes.Select(place => Pan.LetterPositions[place])];
        ResetForLoadingDailyChallenge();
        WordRegion.Instance.CheckAnswer(TextPreview.GetText());
        if (path.Length < 2)
            return;

        Pan.Line.Show(path);
        Pan.Line.FadeOut(TextPreview.Skin);
    }

    void GiveUp()
    {
        if (!isDragging)
            return;
        TextPreview.FadeOut();
        ResetForLoadingDailyChallenge();
    }
}
