using Kestrane.Engine.Net;

namespace Kestrane.Game.WordGame.Template;

/// <summary>How far a load is: that of its download, or a made-up figure where there is none.</summary>
sealed record LeanLoading(WebCall? Download = null, float FakeProgress = -1)
{
    public float Progress => Download?.Progress ?? Math.Max(0, FakeProgress);
}
