/*
 * Follows a player's name from the text typed to the places that show it. The name is saved
 * through PlayerNameManager, typed into the profile's rename field, or set before the saves are
 * loaded. After that PlayerProfile.Nickname is compared with the shown name, in two of the tests
 * after a restart.
 */
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Profile;

namespace Kestrane.Game.Tests.Core.Player.Profile;

public class PlayerNameTests
{
    [Theory]
    [InlineData(1, " Ann ", "Ann")]
    [InlineData(1, "you", "Nick")]
    [InlineData(1, "  ", "Nick")]
    [InlineData(1, "Ann\nLee\n", "Ann Lee")]
    [InlineData(0, "you", "you")]
    [InlineData(0, "  ", "YOU")]
    public void Names_are_trimmed_and_an_unset_one_falls_back(int update2026, string typed, string name)
    {
        // At 1, a blank or "you" gives way to the nickname and the result is written back to
        // Nickname. At 0, Nickname stays "Nick" and a blank shows "YOU".
        using var stage = WordStage.Start(level: 3, configuration: $"\"Update2026V1\": {update2026}");
        PlayerProfile.Nickname = "Nick";
        PlayerNameManager.SaveFromSettings(typed);
        stage.Restart().UntilSeen("Level 4");
        Assert.Equal(name, PlayerNameManager.GetDisplayName());
        Assert.Equal(update2026 == 1 ? name : "Nick", PlayerProfile.Nickname);
    }

    [Theory]
    [InlineData("Zoë@ O'Neil-! ", "Zoë O'Neil-")]
    [InlineData("कीकीकीकीकीकीकीकीकीकीकीकीकीकी कीकी!", "कीकीकीकीकीकीकीकीकीकीकीकीकीकी की")]
    [InlineData(" ", "Nick")]
    public void The_name_is_edited_on_the_profile(string typed, string name)
    {
        using var stage = WordStage.Start(level: 3, atHome: true).Seconds(1);
        PlayerProfile.Nickname = "Nick";
        // Control+A selects the present name, so the typed text replaces it instead of being added
        // to it.
        stage.Tap("Profile").Seconds(0.5).Tap("Rename").Frames(2).Press(Key.A, control: true).Type(typed)
            .PressTwice(Key.Enter).Seconds(0.5);
        Assert.Equal((name, name), (PlayerProfile.Nickname, UserInfo.Instance.PlayerName));
        Assert.True(stage.Sees("Words found"));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Of_what_is_changed_before_the_saves_load_only_the_name_beats_the_stored_record()
    {
        var runs = 0;
        using var stage = StartStage.Open(prepare: () =>
        {
            // The preparation runs again on Restart, so the counter spares the first start. On the
            // second, 9 wands meet the stored 5 and lose, while "Early" stays.
            if (runs++ == 0)
                return;
            UserInfo.Instance.PlayerName = "Early";
            BoosterPrefs.SetBoosterInventory(BoosterType.Wand, 9);
        });
        stage.UntilSeen("Level 1");
        BoosterPrefs.SetBoosterInventory(BoosterType.Wand, 5);
        stage.Restart().UntilSeen("Level 1");
        Assert.Equal(("Early", 5), (UserInfo.Instance.PlayerName, BoosterPrefs.GetBoosterInventory(BoosterType.Wand)));
    }
}
