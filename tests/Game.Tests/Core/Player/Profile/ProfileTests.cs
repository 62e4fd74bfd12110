/*
 * Drives the profile popups by taps and keys, then checks what PlayerProfile and AvatarProvider
 * keep. A name or an avatar has to show on the screen and in the stored value alike. The
 * statistics come from a feature installed for the test, and rivals' avatars are asked for
 * directly by id.
 */
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Player.Profile;
using Kestrane.Game.Core.Player.Profile.Screens;

namespace Kestrane.Game.Tests.Core.Player.Profile;

public class ProfileTests
{
    [Theory]
    [InlineData("ABCDEFGHIJKLMNOPQ", "ABCDEFGHIJKLMNOP")]
    [InlineData("  Ada ", "Ada")]
    [InlineData("   ", null)]
    public void A_typed_name_is_cut_and_trimmed_and_a_blank_one_ignored(string typed, string? stored)
    {
        using var game = WordStage.Start(level: 3);
        var first = PlayerProfile.Nickname;
        // A new player already has a name: two capitalised words and a number from 10 to 99. The
        // blank row expects this one to remain.
        Assert.Matches("^[A-Z][a-z]+[A-Z][a-z]+[1-9][0-9]$", first);

        ProfilePopup.ShowPopup();
        // The first edit is left with Escape, so the second also shows that the field can be
        // opened again afterwards.
        game.Seconds(0.5).Tap("Edit").Seconds(0.5).Tap("Edit name").Seconds(0.5).Press(Key.Escape).Seconds(0.5);
        game.Tap("Edit name").Seconds(0.5).Press(Key.A, control: true).Type(typed);
        game.Press(Key.Enter).Seconds(0.5).Tap("Save").Seconds(0.5);

        Assert.Equal(stored ?? first, PlayerProfile.Nickname);
        Assert.True(game.Sees("Words found") && game.Sees(stored ?? first));
    }

    [Fact]
    public void Each_count_stands_by_its_caption()
    {
        using var game = WordStage.Start();
        Feature.Install([new Counted()]);
        ProfilePopup.ShowPopup();
        game.Seconds(1);
        string[] captions = ["Words found", "Daily puzzles", "Albums completed", "Card sets"];
        // A caption and its count share a grandparent, so the first label there with another text
        // is the count.
        Assert.Equal(["11", "22", "33", "44"], captions.Select(caption =>
            Find.Below<Label>(game.Element(caption).Parent!.Parent!).First(label => label.Text != caption).Text));
    }

    [Fact]
    public void A_chosen_avatar_shows_at_once_and_after_a_restart()
    {
        using var game = WordStage.Start(level: 3);
        // The portrait is built before the choice is made, so it passes only if it follows the
        // change by itself.
        var portrait = Scenes.Active.Root.Canvas("Test").PlayerPortrait(TopLeft(), 100);

        new EditProfilePopup().Open();
        Assert.Equal("avatar_01_fox", PlayerProfile.SelectedAvatarId);
        game.Seconds(0.5).Tap("avatar_04_owl");

        Assert.Equal("avatar_04_owl", portrait.Picture!.Name);
        game.Restart().UntilSeen("Level 4");
        Assert.Equal("avatar_04_owl", AvatarProvider.LoadPlayerAvatar()!.Name);
    }

    [Fact]
    public void A_rival_keeps_their_avatar_and_an_unknown_id_shows_the_default()
    {
        using var game = WordStage.Start(level: 3);

        // The 32-bit FNV-1a hash of "a" is 0xE40C292C, which leaves 4 of 24.
        Assert.Equal("avatar_05_bear", AvatarProvider.LoadRivalAvatar("a")!.Name);
        Assert.Equal("avatar_01_fox", AvatarProvider.LoadAvatar("gone")!.Name);
        Assert.Null(AvatarProvider.LoadAvatar(""));

        // Nobody looks like the player.
        PlayerProfile.SelectedAvatarId = "avatar_05_bear";
        // With the bear taken by the player, the rival moves on to the next avatar. Only the nine
        // characters of "avatar_06" are compared.
        Assert.Equal("avatar_06", AvatarProvider.LoadRivalAvatar("a")!.Name[..9]);
    }

    /// <summary>
    /// Four different numbers, so that two swapped captions would be noticed.
    /// </summary>
    sealed class Counted : Feature
    {
        public override void AddStats(PlayerStatsSummary stats) =>
            (stats.firstTryWins, stats.roomsCompleted, stats.albumsCompleted, stats.setsCompleted) = (11, 22, 33, 44);
    }
}
