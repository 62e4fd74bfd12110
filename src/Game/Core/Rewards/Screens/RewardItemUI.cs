/*
 * Draws one reward and animates it: a pop into view, a punch, a flight to a target and a shrink to
 * nothing. OnCreated builds the sunburst, icon, amount and optional caption from Reward, and these
 * must exist before the setters or the pop are used. The animations share restScale, the size at
 * which the item comes to rest: PlayPopAnimation sets it, and the punch, the flight and
 * ShowImmediate work from it.
 */
using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Core.Rewards.Screens;

/// <summary>One shown reward: its picture on rays, its amount and its caption.</summary>
public sealed class RewardItemUI : Component
{
    public const float Width = 290;
    public const float Height = 350;

    const double PopDuration = 0.4;
    const float PopScale = 1.2f;

    Image icon = null!;
    Image glow = null!;
    Label amount = null!;
    float restScale = 1;

    public required RewardItemVis Reward { get; init; }

    /// <summary>False where there is room for the picture and the amount only.</summary>
    public bool ShowsLabel { get; init; } = true;

    public void PlayPopAnimation(double delay = 0, float targetScale = 1)
    {
        // Running tweens are stopped first, or they would go on changing the scale that is reset
        // to zero next.
        Node.StopTweens();
        (restScale, Node.Scale) = (targetScale, Vector2.Zero);
        // With a targetScale of 1.4 the item grows to 1.68 in 0.24 s, then settles at 1.4 in 0.16
        // s while the rays pulse.
        Node.Sequence()
            .Pause(delay)
            .Call(static () => Sound.Play("Pop", 0.7f, Rng.Effects.Range(0.9f, 1.2f)))
            .Append(Node.ScaleTo(targetScale * PopScale, PopDuration * 0.6).Ease(Ease.OutBack))
            .Append(Node.ScaleTo(targetScale, PopDuration * 0.4).Ease(Ease.InOutQuad))
            .Join(glow.Node.ScaleTo(1.25f, PopDuration * 0.5).Yoyo(2));
    }

    public void ShowImmediate()
    {
        Node.StopTweens();
        Node.Scale = new(restScale);
    }

    public void PlayCelebration() => Node.PunchScale(0.2f * restScale, 0.3, vibrato: 5);

    /// <summary>Flies away and is gone.</summary>
    public void FlyToPosition(Vector2 target, double seconds, Action? onComplete = null)
    {
        Node.ScaleTo(restScale / 2, seconds);
        Node.MoveTo(target, seconds).Ease(Ease.InQuad).Then(() =>
        {
            // The callback runs before the node is destroyed, so it can still use the item.
            onComplete?.Invoke();
            Node.Destroy();
        });
    }

    public void Hide(double seconds) => Node.ScaleTo(0, seconds).Ease(Ease.InBack);

    public void SetIcon(Picture? picture, SKColor? tint = null)
    {
        icon.SetPicture(picture);
        icon.Color = tint ?? Palette.White;
    }

    public void SetAmount(string text) => amount.Text = text;

    protected override void OnCreated()
    {
        var up = ShowsLabel ? 55 : 25;
        glow = Node.Sunburst(Middle(up: up), 350, 0xB0FFE9A0);
        icon = Node.Icon(null, Middle(up: up), 220);
        SetIcon(Reward.Icon, Reward.IconTint);
        amount = Node.Outlined(Reward.Amount, Middle(up: up - 128), ShowsLabel ? 76 : 92, Palette.Night, Width);
        if (ShowsLabel)
            Node.Text(Reward.Label, Bottom(6), 38, 0xFFFFE9A0, Width).MinSize = 26;
    }
}
