/*
 * Checks that what is stored in the preferences comes back unchanged, and what happens when it
 * cannot be stored or read. The tests cover lists of texts, enciphered single values, the score
 * made from the stored progress and the configuration. Those that provoke an error name it to the
 * stage with Expect first and then make sure that it is the only one.
 */
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Tests.Core.Play.Progress;

public class PrefsTests
{
    [Fact]
    public void Lists_of_texts_come_back_as_they_were()
    {
        using var stage = Stage.Start();
        // The edges of the format: an empty text, one with the separator in it, and the longest
        // that is allowed.
        string[] words = ["tea", "", "a|b", new('x', 255)];
        Assert.True(CryptoPlayerPrefsX.SetStringArray("words", words));
        Assert.Equal(words, CryptoPlayerPrefsX.GetStringArray("words"));
        // Pins the stored form itself. A changed format would fail here even if writing and
        // reading still agreed with each other.
        Assert.Equal("AwMAA/8=", CPlayerPrefs.GetString("words")[..8]);
        Assert.Empty(CryptoPlayerPrefsX.GetStringArray("others"));
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData("The string array cannot have 0 entries when setting words")]
    [InlineData("Can't save null entries in the string array when setting words", "tea", null)]
    [InlineData("Strings cannot be longer than 255 characters when setting words", "256")]
    public void Lists_that_cannot_be_stored_leave_the_one_before(string error, params string?[] words)
    {
        using var stage = Stage.Start().Expect(error);
        CryptoPlayerPrefsX.SetStringArray("words", ["tea"]);
        // PadLeft makes each word 256 characters long, one too many, and leaves null as it is. In
        // the second row "tea" is too long as well, yet the null is what gets reported.
        Assert.False(CryptoPlayerPrefsX.SetStringArray("words", [.. words.Select(word => word?.PadLeft(256))]));
        Assert.Equal(["tea"], CryptoPlayerPrefsX.GetStringArray("words"));
        Assert.Contains(error, Assert.Single(stage.Errors));
    }

    /// <summary>
    /// "tea" lacks the separator, and "AwM=|te" has one character less behind it than the last row.
    /// Each case yields an empty list and one error, not an exception.
    /// </summary>
    [Theory]
    [InlineData("tea", "Corrupt preference file for words")]
    [InlineData("Aw|", "Corrupt preference file for words")]
    [InlineData("AwM=|te", "Corrupt preference file for words")]
    [InlineData("BAM=|tea", "words is not a string array")]
    public void A_damaged_list_counts_as_empty(string stored, string error)
    {
        using var stage = Stage.Start().Expect(error);
        CPlayerPrefs.SetString("words", stored);
        Assert.Empty(CryptoPlayerPrefsX.GetStringArray("words"));
        Assert.Contains(error, Assert.Single(stage.Errors));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void A_value_is_read_as_it_was_written_and_stands_beside_in_clear(bool isEnciphered, bool isScrambled)
    {
        using var stage = Stage.Start();
        // Both switches are set before anything is written, so that writing and reading use the
        // same mode.
        CPlayerPrefs.UseRijndael(isEnciphered);
        CPlayerPrefs.UseXor(isScrambled);
        Prefs.ExtraProgress = 4;
        CPlayerPrefs.SetString("name", "Zoë 🦊");
        Assert.Equal((4, "Zoë 🦊"), (Prefs.ExtraProgress, CPlayerPrefs.GetString("name")));
        // A readable copy stands under the same key with a c in front. The value under the key
        // itself is plain only when both switches are off.
        Assert.Equal("4", Preferences.GetString("cextra_progress"));
        Assert.Equal(isEnciphered || isScrambled, Preferences.GetString("extra_progress") != "4");

        // Deleting must take the readable copy along.
        CPlayerPrefs.DeleteKey("extra_progress");
        Assert.Equal((0, false), (Prefs.ExtraProgress, Preferences.Has("cextra_progress")));
    }

    /// <summary>
    /// The first two rows differ by 12, the levels of the sub-world left behind. In the third, 228
    /// earlier levels and 5 of the current sub-world make 233.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 4, 4)]
    [InlineData(0, 1, 4, 16)]
    [InlineData(2, 3, 5, 233)]
    public void The_score_counts_all_levels_behind_the_player(int world, int subWorld, int level, int score)
    {
        using var stage = Stage.Start();
        (Prefs.UnlockedWorld, Prefs.UnlockedSubWorld, Prefs.UnlockedLevel) = (world, subWorld, level);
        Assert.Equal(score, Utils.GetLeaderboardScore());
    }

    [Fact]
    public void A_configuration_that_was_sent_holds_until_a_better_one_comes()
    {
        using var stage = Stage.Start();
        Assert.True(ConfigController.Config.enableFacebookFeatures);
        ConfigController.ApplyConfig("{ \"enableFacebookFeatures\": false }");
        stage.Restart();
        Assert.False(ConfigController.Config.enableFacebookFeatures);
        // Text that cannot be parsed changes nothing: the setting sent before stays off and does
        // not fall back to its default.
        ConfigController.ApplyConfig("{ nonsense");
        Assert.False(ConfigController.Config.enableFacebookFeatures);
    }
}
