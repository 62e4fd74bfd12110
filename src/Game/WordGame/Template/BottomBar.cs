using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.WordGame.Template;

/// <summary>The ground of a banner, which goes for good when the player is rid of ads.</summary>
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
