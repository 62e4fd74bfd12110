using System.Numerics;
using Kestrane.Game.Core.Profile;
using SkiaSharp;

namespace Kestrane.Game.Features.Events.SurvivalRun.Screens;

/// <summary>The token of one member of the lobby: an avatar, or an initial, in a coloured ring.</summary>
sealed class SurvivalRunUserIconUI : Component
{
    const float JumpHeight = 60;

    static readonly SKColor playerAvatarColor = 0xFF33BF59;

    static readonly SKColor[] avatarColorPalette =
        [0xFF4A8FD9, 0xFFE65C5C, 0xFF9C59B5, 0xFFF29C12, 0xFF00BDA6, 0xFFD4549C, 0xFF66A647, 0xFF5C6BBF];

    Image avatarBackground = null!;
    Image avatarImage = null!;
    Label initialsLabel = null!;
    Node youIndicator = null!;
    Label? nameLabel;
    FadeGroup canvasGroup = null!;

    /// <param name="parent">What it stands in.</param>
    /// <param name="place">Where.</param>
    /// <param name="size">Its diameter.</param>
    /// <param name="namePlace">Where the nickname stands; in a crowd there is no room for it.</param>
    public static SurvivalRunUserIconUI Build(Node parent, Place place, float size, Place? namePlace = null)
    {
        var icon = parent.Part("Member", place, (size, size)).Add<SurvivalRunUserIconUI>();
        if (namePlace is not null)
        {
            icon.nameLabel = icon.Node.Text("", namePlace, 32, Palette.White, width: 220);
            (icon.nameLabel.IsVerbatim, icon.nameLabel.Wrap, icon.nameLabel.MinSize) = (true, false, 22);
        }
        return icon;
    }

    public void SetupPlayer() => Setup(PlayerProfile.Nickname, isPlayer: true, AvatarProvider.LoadPlayerAvatar());

    public void SetupRival(string nickname) => Setup(nickname, isPlayer: false, AvatarProvider.LoadRivalAvatar(nickname));

    public void AnimateJumpTo(Vector2 target, double duration, double delay = 0)
    {
        var start = Node.Position;
        Node.StopTweens();
        Node.Drive(0, 1, duration, Hop).Ease(Ease.InOutSine).Delay(delay);

        void Hop(float way) =>
            Node.Position = Vector2.Lerp(start, target, way) + new Vector2(0, JumpHeight * MathF.Sin(MathF.PI * way));
    }

    /// <summary>Spins away downwards, fades and is hidden.</summary>
    public void AnimateFallOff(double duration, double delay = 0)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Rng.Effects.Range(200f, 340)));
        Node.StopTweens();
        Node.TurnBy(Rng.Effects.Unit() > 0.5 ? 360 : -360, duration * 0.65).Ease(Ease.OutQuad).Delay(delay);
        Node.MoveBy(new Vector2(cos, sin) * Rng.Effects.Range(120f, 200), duration * 0.65).Ease(Ease.OutCubic).Delay(delay);
        canvasGroup.FadeTo(0, duration * 0.35).Ease(Ease.InQuad).Delay(delay + duration * 0.65).Then(Node.Hide);
    }

    protected override void OnCreated()
    {
        canvasGroup = Node.Add<FadeGroup>();
        avatarBackground = Node.Add(new Image { CatchesTouches = false });
        avatarImage = Node.Icon(null, Middle(), Node.Width * 0.8f);
        initialsLabel = Node.Heading("", Fill(), Node.Width * 0.5f, Palette.White);
        initialsLabel.IsVerbatim = true;
        youIndicator = Node.Plate(Plate.Round(Skin.Gold) with { Rim = Palette.White, RimWidth = 3 }, Bottom(-14), (92, 42)).Node;
        youIndicator.Heading("YOU", Fill(), 30, Palette.Umber).MinSize = 16;
    }

    void Setup(string nickname, bool isPlayer, Picture? avatar)
    {
        Node.StopTweens();
        canvasGroup.StopTweens();
        (canvasGroup.Alpha, Node.Rotation) = (1, 0);

        var name = nickname.Length > 0 ? nickname : "?";
        var color = isPlayer ? playerAvatarColor : avatarColorPalette[name.Sum(letter => letter) % avatarColorPalette.Length];
        avatarBackground.Painting = Plate.Flat(color) with { Rim = Palette.White, RimWidth = Node.Width * 0.06f, Shadow = 5 };
        avatarImage.SetPicture(avatar);
        initialsLabel.Text = avatar is null ? name[..1].ToUpperInvariant() : "";
        nameLabel?.Text = name;
        youIndicator.ActiveSelf = isPlayer;
        Node.Show();
    }
}
