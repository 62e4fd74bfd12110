using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.Features.Events.Jigsaw;

sealed class JigsawFeature : Feature
{
    public override IEnumerable<ConfigurationKey> RemoteKeys =>
        [new("JigsawPuzzleConfig", KestraneJigsawCallbacks.CreateDefaultRemoteConfigJson())];
}
