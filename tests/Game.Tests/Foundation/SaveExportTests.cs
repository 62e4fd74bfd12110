/*
 * Carries the saves of one player to a second stage, as an encrypted export or as JSON in the form
 * of the cloud database, and checks that they replace what the second player had. Exports with an
 * unacceptable entry must be refused as a whole. The stages share static state, so the first is
 * closed before the second starts.
 */
namespace Kestrane.Game.Tests.Foundation;

public class SaveExportTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_export_names_no_path_of_the_machine_and_replaces_another_player(bool isOfCloud)
    {
        byte[] export;
        string cloud;
        using (var first = SaveStage.Start())
        {
            SaveFileManager.Set("rooms", 3, "newer");
            // Read but not set: the first player has no points, and the import must still remove
            // the 99 that the second player sets below.
            SaveFileManager.Get("points", 0, "unknown");
            first.Game.Focus(false);
            SaveGrabber.GenerateTempExport();
            first.Frames();
            export = File.ReadAllBytes(SaveGrabber.GenerateTempExport().Text);
            // The second export replaces the first, so one file remains.
            Assert.Single(Directory.GetFiles(SaveGrabber.Folder));
            // A marker stands for the data folder and semicolons separate the parts of the path,
            // which lets another machine put the file in its own folder.
            Assert.Contains("\"$pdata$;saves;newer\"", SaveGrabber.DecryptData(export));
            Assert.DoesNotContain(Path.GetFileName(first.DataFolder), SaveGrabber.DecryptData(export));
            cloud = string.Join(',', SaveFileManager.TableOfContents.Values.Select(file =>
                $"\"{file.FileName}\": {RTDBUtils.SanitizeJson(file.Text, replaceKeys: true).Json}"));
        }
        using var second = SaveStage.Start();
        CPlayerPrefs.SetInt("coins", 500);
        SaveFileManager.Set("points", 99, "unknown");
        second.Game.Focus(false);
        // The running session still holds 500 coins and 99 points in memory; with this back end it
        // does not write them over the imported files on its way out.
        SaveFileManager.UseBackend(new ReadOnlyBackend(LocalBackend.DefaultFolder));
        Assert.True(isOfCloud
            ? SaveGrabber.LoadSaveDataFromRTDBExport($"{{ {cloud} }}")
            : SaveGrabber.LoadSaveDataDat(export));
        second.Restart().Until(() => SaveFileManager.IsLoaded);
        Assert.Equal(
            (3, 0, 0),
            (SaveFileManager.Get("rooms", 0, "newer"), CPlayerPrefs.GetInt("coins"), SaveFileManager.Get("points", 0, "unknown")));
    }

    /// <summary>
    /// An acceptable entry, "fine", comes first in each row. That it is absent afterwards shows
    /// that the export is checked to its end before anything is written.
    /// </summary>
    [Theory]
    [InlineData("""{"filesData":{"$pdata$;fine":"AA==","$pdata$;..;outside":"AA=="}}""")]
    [InlineData("""{"filesData":{"$pdata$;fine":"AA==","/tmp/outside":"AA=="}}""")]
    [InlineData("""{"filesData":{"$pdata$;fine":"AA==","$pdata$;local-services.json":"e30="}}""")]
    [InlineData("""{"filesData":{"$pdata$;fine":"AA==","$pdata$;saves;meta":"AA=="}}""")]
    [InlineData("""{"filesData":{"$pdata$;fine":"AA==",""")]
    public void A_damaged_or_hostile_export_changes_nothing(string json)
    {
        using var stage = SaveStage.Start().Expect("The export is refused");
        QVPrefs.SetInt("kept", 1);
        Assert.False(SaveGrabber.LoadSaveDataDat(SaveGrabber.EncryptData(json)));
        Assert.Equal((1, false), (QVPrefs.GetInt("kept"), File.Exists(Path.Combine(stage.DataFolder, "fine"))));
        Assert.Single(stage.Errors);
    }
}
