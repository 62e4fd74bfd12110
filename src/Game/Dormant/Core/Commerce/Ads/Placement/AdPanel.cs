using System.Numerics;

namespace Kestrane.Game.Dormant.Core.Commerce.Ads.Placement;

/// <summary>
/// Lifts a part that stands outside the safe frame above a banner of the standard height. The game uses <c>BannerRoomFrame</c>.
/// </summary>
public sealed class AdPanel : Component
{
    /// <summary>In pixels.</summary>
    public static int GetBannerHeight()
    {
        var density = (int)Math.Round(Screen.Dpi / 160);
        return density * (Screen.Height <= 400 * density ? 32 : Screen.Height <= 720 * density ? 50 : 90);
    }

    protected override void OnStart() => Node.WorldPosition += new Vector2(0, GetBannerHeight());
}
