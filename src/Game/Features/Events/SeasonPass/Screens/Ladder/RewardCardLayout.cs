using System.Numerics;

namespace Kestrane.Game.Features.Events.SeasonPass.Screens.Ladder;

/// <summary>Where the parts of a reward's card stand.</summary>
/// <param name="Size">That of the card.</param>
/// <param name="Icon">The middle of the picture, from the card's middle.</param>
/// <param name="IconSize">How large the picture is.</param>
/// <param name="Texts">The point between the amount and what stands below it: its name, a button or a tick.</param>
sealed record RewardCardLayout((float Width, float Height) Size, Vector2 Icon, float IconSize, Vector2 Texts)
{
    public const float TextWidth = 232;

    public static readonly RewardCardLayout Upright = new((262, 330), new(0, 70), 160, new(0, -72));
    public static readonly RewardCardLayout Flat = new((424, 168), new(-122, 0), 148, new(78, 2));

    /// <summary>The middle of the picture, as parts of the card's width and height.</summary>
    public Vector2 RaysAt => new(0.5f + Icon.X / Size.Width, 0.5f - Icon.Y / Size.Height);

    public Place FromTexts(float up) => Middle(Texts.X, Texts.Y + up);
}
