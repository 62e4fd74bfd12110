using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Dormant.WordGame;

/// <summary>
/// The ground of a banner, which goes for good when the player is rid of ads. The game uses <c>BannerRoomFrame</c>.
/// </summary>
sealed class BottomBar : Component
{
    protected override void OnUpdate()
    {
        if (!QVGameManager.Available || QVGameManager.Instance.ShowAds)
            return;
        Node.Hide();
        Destroy();
    }
}
