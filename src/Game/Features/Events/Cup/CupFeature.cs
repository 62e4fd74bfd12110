using Kestrane.Game.Core.Configuration;
using Kestrane.Game.Core.Hooks;

namespace Kestrane.Game.Features.Events.Cup;

sealed class CupFeature : Feature
{
    const string Defaults =
        """
        {
          "cupTitle": "Redi Dar", "eventUnlockLevel": 35,
          "eventDurationInSeconds": 3600, "eventCooldownInSeconds": 43200, "leaderboardUpdateIntervalInSeconds": 300,
          "leaderboardGoodUsers": 3, "leaderboardBadUsers": 6,
          "leaderboardGoodScoreMin": 51, "leaderboardGoodScoreMax": 70, "leaderboardBadScoreMin": 1, "leaderboardBadScoreMax": 50,
          "prizes": ["deluxe_pack", "premium_pack", "basic_pack"],
          "progressCurve": [0.08, 0.15, 0.25, 0.32, 0.40, 0.46, 0.55, 0.66, 0.75, 0.82, 0.92, 1.00]
        }
        """;

    public override IEnumerable<ConfigurationKey> RemoteKeys => [new("CupModeConfig", Defaults)];
}
