/*
 * Opens reward popups and the profile's windows over a running level. Over gives them the same
 * start and runs the open action only afterwards, so popups and the rewards in them are built when
 * the game is already there.
 */
using Kestrane.Game.Core.Player.Profile.Screens;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Player.Rewards.Chests;
using Kestrane.Game.Core.Player.Rewards.Screens;

namespace Kestrane.Game.Testing.Screens;

static class RewardScreens
{
    static readonly RewardItem[] many =
    [
        new("coins", 500), new("spatula", 2), new("cardpack", 1, "premium_pack"), new("hand", 1), new("wand", 3),
        new("unlimited_lives", 30), new("sparks", 20), new("picks", 4), new("luckybreak", 1), new("puzzle_piece", 2),
    ];

    static readonly GameScreen three = Over("Rewards: three", () => RewardHelper.ShowChallengeComplete("Level 3", 100, 2));

    static readonly GameScreen one = Over("Rewards: one", () => RewardHelper.ShowLevelComplete(3, 450));

    static readonly GameScreen ten = Over(
        "Rewards: ten", () => RewardPopup.ShowRewards("REWARD", null, RewardHelper.ConvertRewards(many)));

    static readonly GameScreen chest = Over(
        "Rewards: chest", () => RewardHelper.ShowChestRewards(ChestManager.GetChest("chest_gold")));

    /// <summary>
    /// The range copies the first five rewards, coins to wand, and leaves the shared array as it
    /// is.
    /// </summary>
    static readonly GameScreen missed = Over("Rewards: missed", () => new MissedRewardsPopup(many[..5]).Open());

    static readonly GameScreen profile = Over("Profile", ProfilePopup.ShowPopup);

    static readonly GameScreen avatars = Over("Profile: avatars", () => new EditProfilePopup().Open());

    static readonly GameScreen name = Over("Profile: name", () => new ChangeNamePopup().Open());

    /// <summary>
    /// The level counts from 0, so WordStage waits until "Level 4" is seen before it hands over the
    /// stage.
    /// </summary>
    static GameScreen Over(string name, Action open) => new(name, () => WordStage.Start(level: 3), _ => open()) { Seconds = 3.5 };
}
