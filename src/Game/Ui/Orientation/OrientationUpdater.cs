using System.Numerics;

namespace Kestrane.Game.Ui.Orientation;

/// <summary>
/// Moves its part to the placement for the present orientation and device class. When the window turns the part glides, rests
/// a moment, and the groups that were hidden meanwhile fade in again.
/// </summary>
public sealed class OrientationUpdater : Component
{
    const double MovingShare = 0.6;
    const double RestingShare = 0.1;

    Tween? transition;

    /// <summary>Null for a part that stays where it is and only drives its key data and groups.</summary>
    public PerLayout<Placement>? Placements { get; init; }

    public IReadOnlyList<OrientationUpdaterKeyData> AdditionalKeyData { get; init; } = [];

    public IReadOnlyList<FadeGroup> CanvasGroupsToFadeOutDuringTransition { get; init; } = [];

    /// <summary>Keeps the anchors of a part that fills the screen inside the safe area.</summary>
    public bool LockAnchorsToSafeArea { get; init; }

    bool IsTurning => transition is { IsOver: false };

    /// <summary>Takes the present layout at once.</summary>
    public void ApplyCurrentOrientation()
    {
        if (IsTurning)
            transition!.Complete();
        BeginMove()(1);
    }

    protected override void OnEnabled()
    {
        ApplyCurrentOrientation();
        ScreenOrientationSwitcher.OnOrientationChange.Add(OnDeviceOrientationChanged, this);
        Screen.OnResized.Add(FollowDeviceClass, this);
    }

    protected override void OnDisabled()
    {
        ScreenOrientationSwitcher.OnOrientationChange.Remove(OnDeviceOrientationChanged);
        Screen.OnResized.Remove(FollowDeviceClass);
    }

    // Unlike a device, a window can change its class without turning.
    void FollowDeviceClass()
    {
        if (!IsTurning)
            ApplyCurrentOrientation();
    }

    void OnDeviceOrientationChanged(bool isVertical)
    {
        transition?.Stop();
        transition = AnimateAnchorTransition();
    }

    Tween AnimateAnchorTransition()
    {
        var data = OrientationTransitionData.Instance;
        var seconds = data.OrientationTransitionTimeSeconds;
        var move = Node.Drive(0, 1, seconds * MovingShare, BeginMove()).Ease(data.OrientationTransitionAnimationCurve);
        var steps = Node.Sequence().Append(move);
        foreach (var group in CanvasGroupsToFadeOutDuringTransition)
        {
            group.Alpha = 0;
            steps.Insert(seconds * (MovingShare + RestingShare), group.FadeTo(1, seconds));
        }
        return steps.Then(() => BeginMove()(1)); // The device class may have changed meanwhile.
    }

    Placement? Goal() =>
        Placements?.Current is { } place && LockAnchorsToSafeArea
            ? place with
            {
                AnchorMin = GetNearestAnchorMinInSafeArea(place.AnchorMin),
                AnchorMax = GetNearestAnchorMaxInSafeArea(place.AnchorMax),
            }
            : Placements?.Current;

    static Vector2 GetNearestAnchorMinInSafeArea(Vector2 anchor) =>
        Vector2.Max(anchor, AnchorOf(Screen.SafeArea.Left, Screen.SafeArea.Bottom));

    static Vector2 GetNearestAnchorMaxInSafeArea(Vector2 anchor) =>
        Vector2.Min(anchor, AnchorOf(Screen.SafeArea.Right, Screen.SafeArea.Top));

    static Vector2 AnchorOf(float x, float y) => new(x / Screen.Width, 1 - y / Screen.Height);

    Action<float> BeginMove()
    {
        var (start, goal) = (Placement.Of(Node), Goal());
        var values = AdditionalKeyData.Select(data => data.Begin()).ToList();
        return progress =>
        {
            if (goal is { } placement)
                start.Towards(placement, Math.Clamp(progress, 0, 1)).ApplyTo(Node);
            values.ForEach(set => set(progress));
        };
    }
}
