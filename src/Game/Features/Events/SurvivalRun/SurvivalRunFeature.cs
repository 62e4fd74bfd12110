using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.Features.Events.SurvivalRun;

sealed class SurvivalRunFeature : Feature
{
    public override void OnGameScreenOpened(Node screen) => screen.Add<SurvivalRunStart>();
}
