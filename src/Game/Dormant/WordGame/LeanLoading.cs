using Kestrane.Engine.Net;

namespace Kestrane.Game.Dormant.WordGame;

/// <summary>
/// How far a load is: that of its download, or a made-up figure where there is none. The game uses <c>LoadingDisplay</c>.
/// </summary>
sealed record LeanLoading(WebCall? Download = null, float FakeProgress = -1)
{
    public float Progress => Download?.Progress ?? Math.Max(0, FakeProgress);
}
