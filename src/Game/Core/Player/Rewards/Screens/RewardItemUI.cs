using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Core.Player.Rewards.Screens;

/// <summary>One shown reward: its picture on rays and its amount, with its name on a tile or without both.</summary>
public sealed partial class RewardItemUI : Component
{
    public const float Width = 300;
    public const float Height = 370;

    const double PopDuration = 0.4;
    const float PopScale = 1.2f;

    Image icon = null!;
    Label amount = null!;
    float restScale = 1;

    public required RewardItemVis Reward { get; init; }

    /// <summary>False where there is room for the picture and the amount only.</summary>
    public bool ShowsLabel { get; init; } = true;

    /// <summary>What it flies out of as it pops in; null when it pops in at its place.</summary>
    public Node? Origin { get; init; }

    /// <summary>That of its sound.</summary>
    public float Pitch { get; init; } = 1;

    /// <summary>What the reward flies out of on its way to its counter.</summary>
    public Node Icon => icon.Node;

    public void PlayPopAnimation(double delay = 0, float targetScale = 1)
    {
        Node.StopTweens();
        (restScale, Node.Scale) = (targetScale, Vector2.Zero);
        Node.Sequence()
            .Pause(delay)
            .Call(Appear)
            .Append(Node.ScaleTo(targetScale * PopScale, PopDuration * 0.6).Ease(Origin is null ? Ease.OutBack : Ease.InQuad))
            .Call(Arrive)
            .Append(Node.ScaleTo(targetScale, PopDuration * 0.4).Ease(Ease.InOutQuad));
    }

    public void ShowImmediate()
    {
        Node.StopTweens();
        Node.Scale = new(restScale);
    }

    public void SetIcon(Picture? picture, SKColor? tint = null)
    {
        icon.SetPicture(picture);
        icon.Color = tint ?? Palette.White;
    }

    protected override void OnCreated()
    {
        if (ShowsLabel)
            BuildTile();
        else
            BuildBare();
        SetIcon(Reward.Icon, Reward.IconTint);
    }

    void BuildTile()
    {
        var tile = RewardTile.Of(Reward.Type);
        Node.Decorate(tile);
        icon = Node.Icon(null, Middle(up: Reward.Amount == "" ? 34 : 62), 222);
        amount = Node.Title(Reward.Amount, Bottom(RewardTile.CaptionHeight - 8), 78, tile.Skin.Lip, Width - 44);
        (amount.MinSize, amount.Wrap) = (40, false);
        var caption = Node.Heading(Reward.Label, Bottom(10).Sized(Width - 32, 64), 40, Palette.Ink, Width - 32);
        caption.MinSize = 24;
    }

    void BuildBare()
    {
        Node.Sunburst(Middle(up: 25), 350, Palette.Sunlight);
        icon = Node.Icon(null, Middle(up: 25), 230);
        amount = Node.Outlined(Reward.Amount, Middle(up: -110), 92, Palette.Night, Width);
    }

    void Appear()
    {
        Sound.Play("Pop", 0.7f, Pitch);
        if (Origin is null)
            return;
        Node.WorldPosition = Origin.WorldPosition;
        Node.MoveTo(default, PopDuration * 0.75).Ease(Ease.OutCubic);
    }

    void Arrive()
    {
        if (ShowsLabel)
            Node.Glitter();
    }
}
