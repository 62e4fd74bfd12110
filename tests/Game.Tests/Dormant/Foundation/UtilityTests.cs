/*
 * Checks small helpers that need little or no running game: JSON insertion, stored values,
 * hashing, text clean-up, percentages and daily resets. The expected values are fixed, so a change
 * in a result that others store or compare shows up here.
 */
using Kestrane.Game.Dormant.Foundation.Clock;
using Kestrane.Game.Dormant.Foundation.Collections;
using Kestrane.Game.Dormant.Foundation.Formats;
using Kestrane.Game.Dormant.Foundation.Prefs;

namespace Kestrane.Game.Tests.Dormant.Foundation;

public class UtilityTests
{
    /// <summary>
    /// Null counts as an empty object. Existing members stay in front, and quotes and line breaks
    /// in the new value are escaped.
    /// </summary>
    [Theory]
    [InlineData(null, 1, """{"a":1}""")]
    [InlineData("{\"b\":true} ", "say \"hi\"\n", """{"b":true,"a":"say \"hi\"\n"}""")]
    public void Members_are_added_to_json(string? json, object value, string expected) =>
        Assert.Equal(expected, json.InsertIntoJsonRoot("a", value));

    [Fact]
    public void A_stored_value_is_what_others_read_under_its_key()
    {
        using var stage = Stage.Start();
        var changes = 0;
        // The second argument is the value to start from while nothing is stored: 10 + 5 = 15, and
        // 0.25 + 0.5 = 0.75.
        var tickets = new StoredValue<int>("tickets", 10) { OnValueChanged = () => changes++ };
        tickets.ChangeValue(5);
        new StoredValue<float>("share", 0.25f).ChangeValue(0.5f);
        Assert.Equal((15, 0.75f, 1), (CPlayerPrefs.GetInt("tickets"), CPlayerPrefs.GetFloat("share"), changes));

        // SetValue stores without calling OnValueChanged, so the count stays at 1.
        tickets.SetValue(3);
        Assert.Equal((3, 1), (tickets.GetValue(), changes));
    }

    [Fact]
    public void Hashes_and_plain_letters_are_the_same_everywhere()
    {
        // Several numbers hash like their digits written together.
        Assert.Equal(QvMethods.Hash(123), QvMethods.Hash(1, 23));
        // A single character enters just the first of the two running values, and the second keeps
        // its start of 5381. The sum wraps around at 32 bits.
        Assert.Equal(unchecked((int)(((5381u * 33) ^ '7') + (5381u * 1566083941u))), QvMethods.Hash(7));
        Assert.Equal("%20%2f%c3%a9-(x)", " /é-(x)".EscapeUrl());
        // Ø has no separate accent in Unicode, so it stays, while the combining mark after the u
        // is removed.
        Assert.Equal("Creme brulee fur El Nino, Ø", "Crème bru\u0302lée für El Niño, Ø".RemoveDiacritics());
    }

    /// <summary>
    /// Rounding down gives 33 + 33 + 33 = 99, and the missing point goes to the first share. 60 +
    /// 39 + 0 lacks one too: it goes to the second share, or to the zero when zeroToo is set.
    /// </summary>
    [Theory]
    [InlineData("34 33 33", false, 0.333f, 0.333f, 0.334f)]
    [InlineData("60 40 0", false, 0.6f, 0.397f, 0.003f)]
    [InlineData("60 39 1", true, 0.6f, 0.397f, 0.003f)]
    public void Percentages_sum_to_a_hundred(string expected, bool zeroToo, params float[] parts) =>
        Assert.Equal(expected, string.Join(' ', parts.FloorAsPercentsWithoutDeficit(zeroToo)));

    [Fact]
    public void Days_reset_at_their_hour()
    {
        using var stage = Stage.Start(); // at noon
        var noon = Time.UtcNow;
        Assert.Equal(noon.Date.AddHours(13), DateTimeExtension.GetNextResetTime(13));
        // At exactly twelve the reset counts as passed, so the next is 36 hours after midnight, at
        // noon tomorrow.
        Assert.Equal(noon.Date.AddHours(36), DateTimeExtension.GetNextResetTime(12));
        Assert.Equal((true, false), (noon.HasPassedResetTime(12), noon.HasPassedResetTime(13)));
        Assert.Equal(new DateTime(2024, 12, 1), new DateTime(2025, 1, 15).GetPreviousMonth());
    }
}
