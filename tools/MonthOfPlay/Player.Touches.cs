/*
 * Touches and waits through one loop, Await: test the condition, answer what interrupts, let
 * frames pass, test again. Touch, Settle and Visit are built on it. The field visited decides what
 * interrupts: a top window other than that one does, and Answer then tries to clear it away. A
 * condition may act as well as test, as the one in Touch does, so Await does not ask it again once
 * it has come true.
 */
namespace Kestrane.MonthOfPlay;

/// <content>Touching, waiting, and answering whatever comes in between.</content>
sealed partial class Player
{
    /// <summary>
    /// Counts the rounds of Await; one that answers something runs two frames more.
    /// </summary>
    const int MostFramesToWait = 3000;

    /// <summary>
    /// In order of preference, as the search stops at the first one touched: "Claim" goes before
    /// "Continue" when a window has both.
    /// </summary>
    static readonly string[] waysOn = ["Tap to open!", "COLLECT", "CONTINUE", "Tap to Claim", "Claim", "Got it!", "Continue"];

    readonly Queue<string> lastTouches = [];
    readonly HashSet<string> seenToday = [];

    /// <summary>The window that the player has opened and wants to keep.</summary>
    QVModal? visited;

    public IEnumerable<string> LastTouches => lastTouches;

    static QVModal? Top => QVModal.OpenModals is [.., var top] ? top : null;

    static string TopName => Top?.GetType().Name ?? "";

    /// <summary>What a finger can press right now, by its name or its text.</summary>
    Node? Reach(string name) =>
        stage.Pressables.LastOrDefault(node =>
            node.Name == name || (node.Name != "Dim" && Find.Below<Label>(node).Any(label => label.Text == name)));

    bool TryTouch(string name)
    {
        if (Reach(name) is not { } node)
            return false;
        // Remembered before the tap, so the list names it even if the tap throws.
        Remember(name);
        stage.Tap(node);
        return true;
    }

    void Touch(string name) => Await($"'{name}' within reach", () => TryTouch(name));

    /// <summary>Opens a window by its entry, does something in it, and leaves it.</summary>
    void Visit(string entry, Action use)
    {
        Touch(entry);
        Await($"the window behind '{entry}'", () => (visited = Top) is not null);
        stage.Seconds(1);
        Glance();
        use();
        Settle();
        // From here on the window counts as an interruption, so the next Settle closes it by way
        // of Answer. The Settle before still spares it.
        visited = null;
        Settle();
        check();
    }

    /// <summary>Plays on until nothing has asked for an answer for a while.</summary>
    void Settle(double seconds = 0.5)
    {
        var since = Time.UnscaledNow;
        Await("calm", () =>
        {
            // Each interruption starts the wait anew: if one lasts until second 2.0, calm comes at
            // 2.5 by default.
            since = IsInterrupted ? Time.UnscaledNow : since;
            return Time.UnscaledNow - since >= seconds;
        });
    }

    void Await(string what, Func<bool> isThere)
    {
        for (var frame = 0; !isThere(); frame++)
        {
            if (frame == MostFramesToWait)
                throw new TimeoutException($"The player has waited in vain for {what}.");
            if (IsInterrupted)
                Answer();
            stage.Frames();
        }
    }

    /// <summary>
    /// A fader counts although Answer has nothing to touch for it; the frames that run meanwhile
    /// let it pass.
    /// </summary>
    bool IsInterrupted =>
        (Top is { } top && top != visited) || IsAdShowing || IsEpisodePlaying || Find.First<Fader>() is not null;

    static bool IsAdShowing => Find.All<Canvas>().Any(canvas => canvas.Node.Name == "Ad");

    void Answer()
    {
        // An ad goes before any window, and the scene is tapped only when no window is open. The
        // win screen is spared, because LeaveWinScreen chooses between its buttons.
        if (IsAdShowing)
            TryTouch("Close ad");
        else if (Top is QVWindow { FinishedOpen: true } window && window != visited && !IsWinScreen(window))
            AnswerWindow(window);
        else if (Top is null && IsEpisodePlaying)
            stage.TapScene();
        stage.Frames(2);
    }

    void AnswerWindow(QVWindow window)
    {
        // Drawn and noted before a touch can close it.
        Glance();
        NoteWindow(window);
        // A window that offers no way on and may not be closed yet is left for a later round.
        if (waysOn.Any(TryTouch) || !window.AllowedToClose)
            return;
        if (window.CanNativeClose)
            Escape();
        else
            TryTouch("Close");
    }

    void Escape()
    {
        // Holds only the windows that show before the key is pressed, so one that was already
        // hidden is not taken for closed by it.
        var below = QVModal.OpenModals.SkipLast(1).OfType<QVWindow>().Where(window => window.IsShowing).ToList();
        var (name, scene) = (TopName, Scenes.Active);
        Remember($"Escape on {name}");
        stage.Press(Key.Escape);
        if (below.Exists(window => !window.IsShowing) || Scenes.Active != scene || stage.Host.IsMinimized)
            throw new InvalidOperationException($"Escape has closed more than {name}.");
    }

    // Nothing is painted unless it is drawn, and what is painted counts towards the memory.
    void Glance()
    {
        // Add answers true only for a scene and window not yet in the set, so each pair is drawn
        // once while it stays there.
        if (seenToday.Add($"{Scenes.Active.Name} {TopName}"))
            stage.Draw().Dispose();
    }

    void Remember(string touch)
    {
        lastTouches.Enqueue(touch);
        if (lastTouches.Count > 10)
            lastTouches.Dequeue();
    }
}
