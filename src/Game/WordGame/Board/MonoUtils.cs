using Kestrane.Game.WordGame.Praise;
using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.WordGame.Board;

/// <summary>Creates the objects that fly over the game screen.</summary>
public sealed class MonoUtils : StrictSingleton<MonoUtils>
{
    public MonoUtils() => AutoFlagDDOL = false;

    public required FlyLayer FlyLayer { get; init; }

    /// <summary>The target of extra words.</summary>
    public required Node EndPoint { get; init; }

    /// <summary>The parent of flying objects.</summary>
    public Node GetTextFlyTransform() => FlyLayer.Node;

    public TextPreview GetTextPreview() => FlyLayer.Preview;

    public Node GetExtraWordAnimationBeginPoint() => GetTextPreview().Node;

    public Node GetExtraWordAnimationEndPoint() => EndPoint;

    /// <summary>Makes a coin that can fly.</summary>
    /// <param name="creditCoins">Whether it is credited on landing; if not, it is only visual.</param>
    /// <param name="reason">The reason, as named in analytics.</param>
    public RubyFly RubyFly(bool creditCoins = false, string reason = "") =>
        Fly("Icons/Coin").Add(new RubyFly { CreditCoins = creditCoins, CoinsGrantReason = reason });

    /// <summary>Makes a flame that can fly.</summary>
    public StreakFly StreakFly() => Fly("Icons/Fire").Add(new StreakFly());

    /// <summary>Cancels all flights; those that have not landed are not credited.</summary>
    public void ClearTextFlyTransform() => GetTextFlyTransform().DestroyChildren();

    Node Fly(string picture) => GetTextFlyTransform().Picture(picture, Middle(), 72).Node;
}
