/*
 * Tests the pages and dialogs that show update notes, terms, privacy choices and links. The stage
 * tests drive a running game by taps and keys and then look at the visible texts.
 * Host.OpenedAddresses lists what was handed to the browser, so an empty list proves that a page
 * stayed inside the game. The HTML tests call PageReader directly, without a stage.
 */
using System.Numerics;
using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Online.Pages;
using Kestrane.Game.Core.Online.Pages.UpdateNotes;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Services;
using Kestrane.Services.Consent;

namespace Kestrane.Game.Tests.Core.Online;

public class PageTests
{
    /// <summary>
    /// For version 3.1.4 the note of 3.2 is too new, "latest" is no version, and 2.8 is the fourth
    /// in line, which leaves 3.1, 3.0 and 2.9. The tag and braces in 3.0 must reach the screen as
    /// plain text.
    /// </summary>
    const string Notes = """
        { "3.2": { "summary": "v3.2" }, "3.1": { "summary": "v3.1" }, "3.0": { "summary": "v3.0 <b>{{BODY}}" },
          "2.9": { "summary": "v2.9", "bugs": "None left" }, "2.8": { "summary": "v2.8" }, "latest": { "new": "x" } }
        """;

    [Fact]
    public void The_three_latest_notes_show_once_as_they_were_typed()
    {
        using var stage = WordStage.Start(3, configuration: "\"updateNotes\": {}", popups: [PopupTurn.UpdateNotes]).Seconds(1);
        QVPrefs.SetInt("tutorial_complete", 1);
        UpdateNotesController.CheckAndShow(Notes, "3.1.4");
        stage.UntilSeen("Bug fixes:");
        AssertNotes();
        Assert.True(stage.Sees("None left"));

        // Two size changes 0.2 seconds apart must lead to a single rebuild, with the same notes
        // afterwards.
        stage.Resize(600, 900).Seconds(0.2).Resize(960, 540).Seconds(1);
        Assert.Single(stage.LogOf("[UpdateNotes] Rebuilding"));
        AssertNotes();
        stage.Tap("OK").Seconds(0.5).Restart().UntilSeen("Level 4").Seconds(1);
        // The same call as before the restart, so only the stored acknowledgement can keep the
        // dialog away.
        UpdateNotesController.CheckAndShow(Notes, "3.1.4");
        Assert.False(stage.Seconds(1).Sees("OK"));

        void AssertNotes() =>
            Assert.Equal(["v2.9", "v3.0 <b>{{BODY}}", "v3.1"], stage.Texts.Where(text => text.StartsWith('v')));
    }

    [Fact]
    public void A_new_player_is_spared_the_notes()
    {
        using var stage = WordStage.Start(level: 3, popups: [PopupTurn.UpdateNotes]).Seconds(1);
        Assert.False(stage.Sees("OK"));
        // The version is marked as acknowledged although nothing was shown, so its notes don't
        // come up later.
        Assert.Equal("[\"1.0\"]", QVPrefs.GetString("UpdateNotesAcknowledgedVersions"));
    }

    [Fact]
    public void The_terms_open_inside_the_game_in_the_players_language_and_hide_the_banner()
    {
        using var stage = WordStage.StartWithAds(level: 6, wins: 4);
        stage.Solve().UntilSeen("Next").Seconds(2).Tap("Next").UntilSeen("Level 8").Seconds(1);
        // The footer is the room that the banner takes. It must be there first, or its absence
        // behind the page would prove nothing.
        Assert.True(Screen.Footer > 0);
        QVGameManager.Instance.ShowTermsOfUse();
        stage.Seconds(0.5).ClickButtonWithText("Terms of Use").Seconds(1);
        Assert.True(stage.Sees("Terms of use") && Screen.Footer == 0);
        stage.Press(Key.Escape).Seconds(1);
        Assert.True(Screen.Footer > 0);
        QVGameManager.Instance.ShowDefaultPrivacyPolicy();
        Assert.True(stage.Seconds(0.5).ClickButtonWithText("Privacy Policy").Seconds(1).Sees("Privacy"));
        stage.Press(Key.Escape).Seconds(1);

        stage.Speak("DE");
        QVWeb.NavigateTo(Settings.Current.TermsPage);
        Assert.True(stage.Seconds(1).Sees("Nutzungsbedingungen"));
        Assert.Empty(stage.Host.OpenedAddresses);
    }

    [Fact]
    public void Notes_and_terms_open_inside_the_game_also_after_a_freeze()
    {
        using var stage = WordStage.Start(3, configuration: "\"updateNotes\": {}", popups: [PopupTurn.UpdateNotes]).Seconds(1);
        QVPrefs.SetInt("tutorial_complete", 1);
        // Counts a freeze before any page opens; notes and terms must not be sent to the browser
        // because of it.
        DeviceInfo.CountANR();

        UpdateNotesController.CheckAndShow(Notes, "3.1.4");
        stage.UntilSeen("Bug fixes:").Seconds(0.5).Tap("OK").Seconds(0.5);
        QVWeb.NavigateTo(Settings.Current.TermsPage);

        Assert.True(stage.Seconds(1).Sees("Terms of use"));
        Assert.Empty(stage.Host.OpenedAddresses);
    }

    [Fact]
    public void A_page_that_cannot_be_written_for_the_browser_opens_in_the_game()
    {
        using var stage = StartStage.Open("\"forceUpdateVersion\": 9").UntilSeen("Update required").Seconds(1);
        // A file with the name of the folder makes writing a page below it fail, which forces the
        // way through the game's own window.
        File.WriteAllText(Path.Combine(stage.DataFolder, "Pages"), "in the way");
        stage.Tap("Update").Seconds(1);
        Assert.Equal((true, false), (stage.Sees("Thank you!"), stage.Sees("Update required")));
        // Closing the page must bring the forced update back, or the player could go on without
        // it.
        stage.Press(Key.Escape).UntilSeen("Update required");
        Assert.Empty(stage.Host.OpenedAddresses);
    }

    [Fact]
    public void A_link_opens_only_web_and_mail_addresses()
    {
        using var stage = WordStage.Start(level: 3);
        var window = new PageWindow("Icons/Scroll");
        window.Open();
        foreach (var address in (string[])["file:///bin/sh", "javascript:go()", "Pages/../Settings",
            "http://kestrane.example/?a=1"])
        {
            window.View.LoadHTML($"<p><a href='{address}'>Follow this link to the other side</a>");
            stage.Seconds(0.5).Tap(stage.PointOf(stage.FindText("Follow this")!) + new Vector2(-100, 2));
        }
        // The first three addresses open nothing, and the plain http one is opened as https.
        Assert.Equal(["https://kestrane.example/?a=1"], stage.Host.OpenedAddresses);
    }

    /// <summary>
    /// Scripts, styles and frames vanish with their content, while other unknown tags lose only the
    /// tag. Spaces shrink within each piece of text, so "One " and " two" around a dropped tag keep
    /// two. With class lines a blank line splits a block and a single break stays. Asked for "pt",
    /// the reader falls back to the English section.
    /// </summary>
    [Theory]
    [InlineData("<script>alert(1)</script><style>p{}</style><p onclick=x>One<img src=//a>", "One")]
    [InlineData("<ul><li>One<li><b>Two</ul></div></table>", "One", "<b>Two</b>")]
    [InlineData("One <size=900>\n  two<iframe>no</iframe>", "One  two")]
    [InlineData("<li class=lines>One\n\nTwo</li><p class=lines>3\n4", "One", "Two", "3\n4")]
    [InlineData("<section lang=de>Eins</section><section lang=en>One</section>", "One")]
    public void Of_broken_or_hostile_html_the_text_is_kept(string html, params string[] texts) =>
        Assert.Equal(texts, PageReader.Read(html, "pt").Select(block => block.Text));

    /// <summary>
    /// The 5000 spans are never closed. A reader that called itself for each could exhaust the
    /// stack, which ends the whole test run and not just this test.
    /// </summary>
    [Fact]
    public void Endless_nesting_ends() =>
        Assert.Equal("One", PageReader.Read("One" + string.Concat(Enumerable.Repeat("<span>", 5000))).Single().Text);

    [Fact]
    public void A_player_can_change_their_consent()
    {
        using var stage = WordStage.Start(level: 3);
        DialogController.Instance.ShowDialog(DialogType.Settings);
        var choices = stage.Seconds(0.5).Element("Privacy Choices");
        choices.GetAbove<ScrollView>()!.Centre(choices, glide: false);
        LocalServices.Current.ConsentForm = new() { Delay = 2 };
        // The form takes two seconds to come, and the second tap falls into that wait. One answer
        // must then close everything, so the second tap may not have queued another form.
        stage.Frames().Tap(choices).Seconds(1).Tap(choices).Seconds(3).Tap("Allow both").Seconds(0.5);
        Assert.False(stage.Sees("Allow both"));
        Assert.Equal((Allowed.Everything, true), (ConsentService.Answer, TelemetryInbox.IsKept));

        stage.Expect("Error showing privacy options form");
        // When the form fails, the player is offered the privacy policy instead.
        LocalServices.Current.ConsentForm = new() { Fails = true };
        QVGameManager.Instance.OpenPrivacy();
        stage.UntilSeen("Continue to view Privacy Policy?");
    }
}
