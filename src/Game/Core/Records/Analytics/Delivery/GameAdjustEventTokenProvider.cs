/*
 * Fills the token map from the content. Making the object is enough: the base constructor
 * registers it, loads the tokens and then warns of event names without one.
 */
namespace Kestrane.Game.Core.Records.Analytics.Delivery;

/// <summary>This game's tokens, which stand in the content's "AttributionTokens".</summary>
public sealed class GameAdjustEventTokenProvider : AdjustEventTokenProvider
{
    public static void Initialize() => Log.Guard("[Analytics]", () => _ = new GameAdjustEventTokenProvider());

    protected override void InitializeEventTokens()
    {
        // Runs inside the base constructor, so it must not rely on anything a constructor of this
        // class would set.
        foreach (var (name, token) in Json.Read<Dictionary<string, string>>(Resources.Text("AttributionTokens")) ?? [])
            AddEventToken(name, token);
    }

    protected override IEnumerable<Type> GetAdditionalEventInterfaces() => [typeof(IGameAdjustEvents)];
}
