using Kestrane.Game.WordGame.Praise;
using Kestrane.Game.WordGame.Wheel;

namespace Kestrane.Game.WordGame.Board;

/// <summary>What flies over the game screen, and from where to where.</summary>
public sealed class MonoUtils : StrictSingleton<MonoUtils>
{
    public MonoUtils() => AutoFlagDDOL = false;

    public required FlyLayer FlyLayer { get; init; }

    /// <summary>Where extra words go.</summary>
    public required Node EndPoint { get; init; }

    /// <summary>What flying things stand in.</summary>
    public Node GetTextFlyTransform() => FlyLayer.Node;

    public TextPreview GetTextPreview() => FlyLayer.Preview;

    public Node GetExtraWordAnimationBeginPoint() => GetTextPreview().Node;

    public Node GetExtraWordAnimationEndPoint() => EndPoint;

    /// <summary>Makes a coin that can fly.</summary>
    /// <param name="creditCoins">Whether it is paid when it lands; if not, it only shows what was paid.</param>
    /// <param name="reason">What for, as reports name it.</param>
    public RubyFly RubyFly(bool creditCoins = false, string reason = "") =>
        Fly("Icons/Coin").Add(new RubyFly { CreditCoins = creditCoins, CoinsGrantReason = reason });

    /// <summary>Makes a flame that can fly.</summary>
    public StreakFly StreakFly() => Fly("Icons/Fire").Add(new StreakFly());

    /// <summary>Ends all flights; what has not landed does not count.</summary>
    public void ClearTextFlyTransform() => GetTextFlyTransform().DestroyChildren();

    Node Fly(string picture) => GetTextFlyTransform().Picture(picture, Middle(), 72).Node;
}
