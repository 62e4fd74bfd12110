/*
 * Tests the pause menu, the settings and the mail to support. The first test changes settings
 * through the screen and looks for them again after a restart. The other two open the mail and
 * read what was handed to the host: a mail file that names an export of the saves, or a plain
 * mailto address when the files cannot be written.
 */
using System.Text;
using Kestrane.Game.WordGame;
using Kestrane.Game.WordGame.Board;

namespace Kestrane.Game.Tests.WordGame;

public class MenuTests
{
    [Fact]
    public void What_players_set_stays()
    {
        using var stage = WordStage.Start(level: 4);
        stage.Trace(WordRegion.Instance.Lines[0].Answer).Tap("Pause").Seconds(1).ReadsWell();
        // One answer has been traced, so the count begins with 1 and the bar must have left zero.
        Assert.True(stage.FindText("Words: 1/")!.GetAbove<ProgressBar>()!.Value > 0);
        var hand = stage.Tap("How to Play").Seconds(0.5).Element("Hand");
        // The position is kept to compare with the one a second later: the hand in the help has to
        // move.
        var place = hand.Position;
        Assert.NotEqual(place, stage.Seconds(1).Element("Hand").Position);
        stage.Press(Key.Escape).Seconds(0.5).Tap("Pause").Seconds(0.5).Tap("Settings").Seconds(0.5).ReadsWell();
        // Control+A selects the old name, so that typing replaces it. The last toggle is the one
        // for music, as the next check and the end of the test show.
        stage.Tap("YOU").Press(Key.A, control: true).Type(" Ada ").Tap(Find.All<Toggle>().Last().Node);
        Assert.DoesNotContain(Find.All<SoundSource>(), source => source is { IsMusic: true, IsPlaying: true });
        stage.Tap("Background").Seconds(0.5).ReadsWell().Tap("Background 3").Frames();
        // The last child of a background's button is its mark for being chosen.
        Assert.True(stage.Element("Background 3").Children[^1].ActiveSelf);
        stage.Press(Key.Escape).Seconds(0.5);
        Assert.Equal(Background.Numbered(3), MainController.Instance.Canvas.BgImage.Painting);
        stage.Tap("Home").Seconds(0.5).Restart().UntilSeen("Level 5");

        Assert.Equal(Background.Numbered(3), MainController.Instance.Canvas.BgImage.Painting);
        stage.Tap("Pause").Seconds(0.5).Tap("Settings").Seconds(0.5);
        Assert.True(stage.Sees("Ada"));
        Assert.Equal((true, false), (Sound.IsEnabled(), Music.IsEnabled()));
    }

    [Fact]
    public void A_mail_to_the_makers_carries_the_saves()
    {
        using var stage = WordStage.Start(level: 4);
        stage.Seconds(3).Tap("Back").Seconds(0.5).Tap("Gear").Seconds(0.5);
        stage.Tap("Contact Us").UntilSeen("Write Email").Tap("Write Email");

        var mail = File.ReadAllText(new Uri(Assert.Single(stage.Host.OpenedAddresses)).LocalPath);
        Assert.Contains("Kestrane Feedback/Suggestion", mail);
        // The saves are the files without an extension; others in the folder are left out of the
        // comparison.
        var saves = Directory.GetFiles(LocalBackend.DefaultFolder).Where(save => !Path.HasExtension(save));
        var export = Directory.GetFiles(Path.Combine(stage.DataFolder, "exports")).Single();
        Assert.Contains(Path.GetFileName(export), mail);
        // Applying the same XOR to each byte a second time gives back the readable text.
        var json = Encoding.UTF8.GetString([.. File.ReadAllBytes(export).Select(letter => (byte)(letter ^ 0xA7))]);
        // Forty Base64 characters stand for the first 30 bytes of a save, enough to recognise it.
        // A save under 28 bytes would encode to fewer characters and make the range throw.
        Assert.All(saves, save => Assert.Contains(Convert.ToBase64String(File.ReadAllBytes(save))[..40], json));
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData("exports", "ERR_OTHER")]
    [InlineData("mail", "SUCCESS")]
    public void A_mail_without_the_saves_is_better_than_none(string folder, string status)
    {
        using var stage = WordStage.Start(level: 4).Expect("Error writing save export");
        // A file with the folder's name keeps the game from creating that folder. Blocking
        // "exports" spoils the export itself, hence ERR_OTHER; blocking "mail" comes after a good
        // export, hence SUCCESS. Both times the mail falls back to an address.
        File.WriteAllText(Path.Combine(stage.DataFolder, folder), "in the way");
        stage.Tap("Back").Seconds(0.5).Tap("Gear").Seconds(0.5).Tap("Contact Us").UntilSeen("Write Email").Tap("Write Email")
            .Seconds(0.5);

        var address = Assert.Single(stage.Host.OpenedAddresses);
        Assert.StartsWith($"mailto:{Settings.Current.SupportAddress}?subject=Kestrane%20Feedback%2fSuggestion&body=", address);
        // The facts are Base64 text in the body, between the session label and the end of its
        // line.
        var facts = Uri.UnescapeDataString(address).Split("Session ID: ")[1].Split('\n')[0];
        Assert.Contains($"saveStatus:{status}|", Encoding.UTF8.GetString(Convert.FromBase64String(facts)));
    }
}
