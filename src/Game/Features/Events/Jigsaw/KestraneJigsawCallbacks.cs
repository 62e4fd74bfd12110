namespace Kestrane.Game.Features.Events.Jigsaw;

/// <summary>What the event with the pictures takes from this game.</summary>
public static class KestraneJigsawCallbacks
{
    /// <summary>The event's settings when nobody changes them.</summary>
    public static string CreateDefaultRemoteConfigJson() =>
        """
        {
          "eventId": "kestrane_jigsaw_1", "unlockLevel": 20,
          "autoSchedule": [{ "startDay": "Friday", "endDay": "Sunday", "eventIdPrefix": "kestrane_jigsaw" }],
          "totalStages": 10,
          "stages": [
            {
              "stageNumber": 1, "gridSize": 3, "imageName": "emma_discovers_letters",
              "rewards": [{ "rewardType": "spatula", "amount": 1 }]
            },
            {
              "stageNumber": 2, "gridSize": 3, "imageName": "cliff_confrontation",
              "rewards": [{ "rewardType": "cardpack", "amount": 1, "itemId": "basic_pack" }]
            },
            {
              "stageNumber": 3, "gridSize": 3, "imageName": "rose_and_william_moonlight",
              "rewards": [{ "rewardType": "hand", "amount": 1 }]
            },
            {
              "stageNumber": 4, "gridSize": 4, "imageName": "margarets_confession",
              "rewards": [{ "rewardType": "cardpack", "amount": 1, "itemId": "premium_pack" }]
            },
            {
              "stageNumber": 5, "gridSize": 4, "imageName": "victorias_dark_discovery",
              "rewards": [{ "rewardType": "wand", "amount": 1 }]
            },
            {
              "stageNumber": 6, "gridSize": 4, "imageName": "secret_garden_reveal",
              "rewards": [{ "rewardType": "cardpack", "amount": 1, "itemId": "deluxe_pack" }]
            },
            {
              "stageNumber": 7, "gridSize": 5, "imageName": "library_hidden_passage",
              "rewards": [{ "rewardType": "spatula", "amount": 2 }]
            },
            {
              "stageNumber": 8, "gridSize": 5, "imageName": "midnight_masquerade",
              "rewards": [{ "rewardType": "cardpack", "amount": 1, "itemId": "premier_pack" }]
            },
            {
              "stageNumber": 9, "gridSize": 5, "imageName": "tower_revelation",
              "rewards": [{ "rewardType": "hand", "amount": 2 }]
            },
            {
              "stageNumber": 10, "gridSize": 5, "imageName": "grand_finale",
              "rewards": [{ "rewardType": "cardpack", "amount": 1, "itemId": "premier_pack" }]
            }
          ],
          "basePointsPerWin": 1, "bonusCategoryThreshold": 999, "bonusCategoryPoints": 0,
          "extraBonusThreshold": 999, "extraBonusPoints": 0, "startingPoints": 1
        }
        """;
}
