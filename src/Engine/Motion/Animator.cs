using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Motion;

/// <summary>A state machine with one clip per state. It enters its first state as soon as it is enabled.</summary>
/// <example><code>
/// dialog.Add(new Animator()
///     .Clip("Hidden", () => Place(0))
///     .Clip("Show", () => Fade(0, 1), next: "Idle")
///     .Clip("Idle")
///     .Clip("Hide", () => Fade(1, 0), next: "Hidden")
///     .On("show", "Show")
///     .On("hide", "Hide", from: "Idle"));
/// </code></example>
public sealed class Animator : Component
{
    readonly List<(string Name, Func<Tween?>? Play, string? Next)> clips = [];
    readonly List<Link> links = [];
    readonly Dictionary<string, float> values = [];

    /// <summary>The name of the current state.</summary>
    public string State { get; private set; } = "";

    /// <summary>The tween of the current state, if any; a routine can wait for it.</summary>
    public Tween? Motion { get; private set; }

    /// <summary>Adds a state; the first one added is the initial state.</summary>
    /// <param name="name">Its name.</param>
    /// <param name="play">Sets up the state's first frame and returns its tween, if any.</param>
    /// <param name="next">The state that follows when the tween is done.</param>
    public Animator Clip(string name, Func<Tween?>? play = null, string? next = null)
    {
        clips.Add((name, play, next));
        if (IsRunning && clips.Count == 1)
            Play(name);
        return this;
    }

    /// <summary>Adds a transition on a trigger, from any state or from one only.</summary>
    public Animator On(string trigger, string to, string? from = null) =>
        Add(new(trigger, IsOn, to, from, IsTrigger: true));

    /// <summary>Adds a transition that fires while a parameter meets a condition; by default, while it is true.</summary>
    public Animator When(string value, string to, string? from = null, Func<float, bool>? holds = null) =>
        Add(new(value, holds ?? IsOn, to, from, IsTrigger: false));

    /// <summary>Sets a trigger. It stays pending until the current state has a transition for it.</summary>
    public void Trigger(string name) => Set(name, true);

    /// <summary>Sets a boolean parameter.</summary>
    public void Set(string name, bool value) => Set(name, value ? 1 : 0);

    /// <summary>Sets a numeric parameter.</summary>
    public void Set(string name, float value)
    {
        values[name] = value;
        if (IsRunning)
            FollowLinks();
    }

    /// <summary>Enters a state at once; the current state restarts.</summary>
    public void Play(string state)
    {
        var clip = clips.Find(clip => clip.Name == state);
        if (clip.Name is null)
            throw new ArgumentException($"'{Node.Name}' has no state '{state}'.", nameof(state));
        Motion?.Stop();
        State = state;
        Motion = clip.Play?.Invoke();
        if (clip.Next is { } next)
            (Motion ??= new Moment(this, 0)).Then(() => Play(next));
        Motion?.Seek(0);
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        if (clips.Count > 0)
            Play(clips[0].Name);
    }

    /// <inheritdoc/>
    protected internal override void OnUpdate() => FollowLinks();

    /// <inheritdoc/>
    protected internal override void OnDisabled()
    {
        Motion?.Stop();
        values.Clear();
    }

    static bool IsOn(float value) => value != 0;

    Animator Add(Link link)
    {
        links.Add(link);
        return this;
    }

    void FollowLinks()
    {
        foreach (var link in links)
        {
            if ((link.From ?? State) != State || !link.Holds(values.GetValueOrDefault(link.Value)))
                continue;
            if (link.IsTrigger)
                values.Remove(link.Value);
            if (link.To == State)
                continue;
            Play(link.To);
            return;
        }
    }

    sealed record Link(string Value, Func<float, bool> Holds, string To, string? From, bool IsTrigger);
}
