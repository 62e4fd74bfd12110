/*
 * Draws one lobby member and animates its jumps and falls. Build makes a blank token, and
 * SetupPlayer or SetupRival gives it a name, a colour and a picture through the shared Setup.
 * Setup first undoes what earlier animations left behind, so a token that fell into the sea can be
 * used for another member. ShowName has to come before the set-up that is to write the name.
 */
using System.Numerics;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Player.Profile.Screens;
using Kestrane.Game.Features.Events.SurvivalRun.Screens.Sea;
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
    /// <summary>
    /// Stays null unless ShowName is called, and Setup then skips the name.
    /// </summary>
    Label? nameLabel;
    FadeGroup canvasGroup = null!;

    public static SurvivalRunUserIconUI Build(Node parent, Place place, float size) =>
        parent.Part("Member", place, (size, size)).Add<SurvivalRunUserIconUI>();

    /// <summary>Writes the nickname below the icon from the next set-up on. In a crowd there is no room for it.</summary>
    public void ShowName()
    {
        nameLabel = Node.Text("", Bottom(-56), 36, Palette.White, width: 260);
        (nameLabel.IsVerbatim, nameLabel.Wrap, nameLabel.MinSize) = (true, false, 26);
    }

    /// <summary>A small jump on the spot.</summary>
    public void Cheer(double delay) => Node.MoveBy(new(0, 26), 0.16).Ease(Ease.OutQuad).Delay(delay).Yoyo(2);

    public void SetupPlayer() => Setup(PlayerProfile.Nickname, isPlayer: true, AvatarProvider.LoadPlayerAvatar());

    public void SetupRival(string nickname) => Setup(nickname, isPlayer: false, AvatarProvider.LoadRivalAvatar(nickname));

    public void AnimateJumpTo(Vector2 target, double duration, double delay = 0)
    {
        // Taken at the call and not after the delay, so the token should not be moved in between.
        // A jump that interrupts another starts from where the token is.
        var start = Node.Position;
        Node.StopTweens();
        Node.Drive(0, 1, duration, Hop).Ease(Ease.InOutSine).Delay(delay).Then(() => Node.Bump());

        // Adds a half sine to the straight way: no lift at either end and 60 in the middle, so the
        // token lands exactly on its target.
        void Hop(float way) =>
            Node.Position = Vector2.Lerp(start, target, way) + new Vector2(0, JumpHeight * MathF.Sin(MathF.PI * way));
    }

    /// <summary>Spins away downwards, to the side that leads off its island, splashes into the sea and is hidden.</summary>
    public void AnimateFallOff(bool toLeft, double duration, double delay = 0)
    {
        // Both ranges point below the horizontal, 200 to 245 to the left and 295 to 340 to the
        // right. At 225 degrees and a distance of 180 the token moves by about (-127, -127).
        var degrees = toLeft ? Rng.Effects.Range(200f, 245) : Rng.Effects.Range(295f, 340);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        Node.StopTweens();
        Node.TurnBy(Rng.Effects.Unit() > 0.5 ? 360 : -360, duration * 0.65).Ease(Ease.OutQuad).Delay(delay);
        Node.MoveBy(new Vector2(cos, sin) * Rng.Effects.Range(160f, 200), duration * 0.65).Ease(Ease.OutCubic).Delay(delay)
            .Then(() => Splash.At(Node));
        // The fade takes the last 35 percent: with a duration of 1 and no delay, the token falls
        // for 0.65 seconds and then fades for 0.35.
        canvasGroup.FadeTo(0, duration * 0.35).Ease(Ease.InQuad).Delay(delay + duration * 0.65).Then(Node.Hide);
    }

    protected override void OnCreated()
    {
        canvasGroup = Node.Add<FadeGroup>();
        avatarBackground = Node.Add(new Image { CatchesTouches = false });
        avatarImage = Node.Icon(null, Middle(), Node.Width * 0.82f);
        initialsLabel = Node.Heading("", Fill(), Node.Width * 0.5f, Palette.White);
        initialsLabel.IsVerbatim = true;
        youIndicator = Node.YouTag(Bottom(-14));
    }

    /// <summary>
    /// Restores alpha, rotation and scale but not the position, which stays where a jump or fall
    /// left it; the caller has to place the token. The fade group's tweens are stopped separately
    /// from the node's.
    /// </summary>
    void ResetForReuse()
    {
        Node.StopTweens();
        canvasGroup.StopTweens();
        (canvasGroup.Alpha, Node.Rotation, Node.Scale) = (1, 0, Vector2.One);
    }

    void Setup(string nickname, bool isPlayer, Picture? avatar)
    {
        ResetForReuse();

        var name = nickname.Length > 0 ? nickname : "?";
        // Adds up the letter codes, so a nickname has the same colour wherever it appears: "Bo" is
        // 66 + 111 = 177, and 177 % 8 picks the colour at index 1.
        var color = isPlayer ? playerAvatarColor : avatarColorPalette[name.Sum(letter => letter) % avatarColorPalette.Length];
        avatarBackground.Painting = Plate.Flat(color) with { Rim = Palette.White, RimWidth = Node.Width * 0.06f, Shadow = 5 };
        avatarImage.SetPicture(avatar);
        // The initial stands in when there is no picture; an empty nickname has become "?" by now.
        initialsLabel.Text = avatar is null ? Letters.First(name, 1).ToUpperInvariant() : "";
        nameLabel?.Text = name;
        youIndicator.ActiveSelf = isPlayer;
        // Needed for reuse, since a fall ends with the node hidden.
        Node.Show();
    }
}
