using System.Collections;
using System.Numerics;

namespace Kestrane.Game.Core.Player.Rewards.Screens;

/// <summary>
/// The picture that a popup's rewards come out of. It drops into the spotlight, rattles, bursts and glides to its own place; a
/// chest springs open.
/// </summary>
sealed class RewardChest(Picture picture, Node spotlight) : Component
{
    public const float Size = 520;

    const double ShakeDuration = 0.3;
    const double OpenDuration = 0.2;
    const float DropHeight = 900;
    const float SpotlightScale = 1.3f;

    Image image = null!;
    Image glow = null!;
    Node stand = null!;
    bool isOpen;

    /// <summary>Lasts until the rewards may appear.</summary>
    public IEnumerator Open(bool holdsCoins)
    {
        Sound.Play("ChestRattle");
        image.Node.ShakeRotation(7, ShakeDuration, vibrato: 20);
        yield return image.Node.ScaleTo(new Vector2(1.12f, 0.84f), ShakeDuration).Ease(Ease.InQuad);

        isOpen = true;
        Sound.Play("ChestOpen");
        var name = picture.Name == "chest_icon" ? "chest_bronze" : picture.Name;
        image.Picture = RewardHelper.LoadIcon(name + "_open") ?? picture;
        image.Node.Scale = new(1 / 1.15f, 1.15f);
        image.Node.ScaleTo(1, OpenDuration).Ease(Ease.OutBack);
        glow.FadeTo(1, ShakeDuration);
        if (holdsCoins && RewardHelper.CoinIcon is { } coin)
            glow.Node.Fountain(coin);
        spotlight.Burst(Skin.Gold.Top, 1400);
        stand.MoveTo(default, 0.4).Ease(Ease.InOutCubic).Delay(0.1);
        stand.ScaleTo(1, 0.4).Ease(Ease.InOutCubic).Delay(0.1);
        yield return Wait.Seconds(OpenDuration);
    }

    protected override void OnCreated()
    {
        stand = Node.Part("Stand", Fill());
        stand.Scale = new(SpotlightScale);
        glow = stand.Sunburst(Middle(up: 30), 900, 0xFFFFE27A);
        glow.SetColorAlpha(0);

        // It stands on its lower edge, so that it squashes against the ground.
        image = stand.Icon(picture, Bottom(DropHeight), Size);
        image.Node.Sequence()
            .Append(image.Node.MoveYTo(0, 0.34).Ease(Ease.InQuad))
            .Call(static () => Sound.Play("ChestLand"))
            .Append(image.Node.ScaleTo(new Vector2(1.14f, 0.84f), 0.07))
            .Append(image.Node.ScaleTo(1, 0.17).Ease(Ease.OutBack));
    }

    protected override void OnLateUpdate()
    {
        if (!isOpen)
            stand.WorldPosition = spotlight.WorldPosition;
    }
}
