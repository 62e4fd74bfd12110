/*
 * Tests the older save file formats: writing with a backup, queued writes, plain files from
 * earlier versions, binary text records and checksums of resources. Most tests put a prepared file
 * at the save path and then load it, checking both the returned text and what is left on disk.
 * Errors that a test provokes are announced to the stage with Expect.
 */
using Kestrane.Game.Core.Records.Analytics;
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Dormant.Foundation.OldFiles;
using Kestrane.Game.Foundation.OldFiles;
using static Kestrane.Game.Tests.Foundation.OldFileTests;

namespace Kestrane.Game.Tests.Dormant.Foundation;

public class OldFileTests
{
    [Theory]
    [InlineData(2, "[1]")]
    [InlineData(1, null)]
    public void A_damaged_file_falls_back_to_its_backup_or_is_deleted(int writes, string? expected)
    {
        using var stage = Stage.Start().Expect("Load Save failed");
        // The second write leaves [1] as the backup of [2]. After a single write there is no
        // backup, so the torn file is deleted and null returned.
        for (var i = 1; i <= writes; i++)
            FileSave.SaveImmediate(FileType.Save, new[] { i });
        File.WriteAllText(SavePath, "torn");

        Assert.Equal(expected, FileLoad.LoadString(FileType.Save, out var success));
        Assert.Equal((expected is not null, expected is not null), (success, File.Exists(SavePath)));
    }

    [Fact]
    public void Of_two_queued_texts_the_second_is_written_and_an_empty_one_is_refused()
    {
        using var stage = Stage.Start().Expect("data was empty");
        FileSave.Save(FileType.Chests, "{}");
        FileSave.Save(FileType.Save, "[1]");
        FileSave.Save(FileType.Save, "[2]");
        // This read comes before the flush and must already give the later of the two queued
        // texts.
        Assert.Equal("[2]", FileLoad.LoadString(FileType.Save, out _));
        FileSave.FlushSaveQueue();

        Assert.Equal("[2]", FileLoad.LoadStringWithLegacyChecks(FileType.Save, out _));
        // The missing .old file shows that [1] was not written to disk before [2].
        Assert.False(File.Exists(SavePath + ".old") || File.Exists(FileSerializer.GetFilePath(FileType.Chests)));
        Assert.Contains("data was empty", Assert.Single(stage.Errors));
    }

    /// <summary>
    /// The three pieces are 17, 6 and 1 bytes long. The first 17 are reused further down as the
    /// start of the refused data.
    /// </summary>
    [Fact]
    public void The_empty_text_is_24_bytes_of_binary_object_data() =>
        Assert.Equal("0001000000FFFFFFFF0100000000000000" + "060100000000" + "0B", Convert.ToHexString(BinaryText.Write("")));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_plain_file_is_deleted_only_when_its_encrypted_copy_exists(bool isLocked)
    {
        using var stage = Stage.Start();
        // The letters outside ASCII make a wrong text encoding show up in the comparison.
        File.WriteAllText(Legacy.GetEarly2021FileSavePath(), "größer");
        // The lock keeps the encrypted copy from being written, so the plain file is the sole copy
        // and has to stay.
        if (isLocked)
            FileSerializer.FileLocks.LockFile(FileType.Save);
        Assert.Equal("größer", FileLoad.LoadStringWithLegacyChecks(FileType.Save, out _));
        Assert.Equal(isLocked, File.Exists(Legacy.GetEarly2021FileSavePath()));

        // The reader of the newest format must not take it for damaged.
        Assert.Null(FileLoad.LoadString(FileType.Save, out _));
        // Without the lock the plain file is gone by now, so this text comes from the encrypted
        // copy.
        Assert.Equal("größer", FileLoad.LoadStringWithLegacyChecks(FileType.Save, out _));
    }

    [Theory]
    [InlineData("0F01000000010000000807000000" + "0B")] // an array of one number
    [InlineData("0601000000FFFFFFFF07")] // a text that claims two gigabytes
    public void Binary_data_that_is_not_a_string_is_refused_and_not_overwritten(string records)
    {
        using var stage = Stage.Start().Expect("Save failed");
        // The data gets a valid start and proper encryption, so that it passes decryption and it
        // is the record itself that is refused.
        var hostile = Crypto.Encrypt(FileType.Save, [.. BinaryText.Write("")[..17], .. Convert.FromHexString(records)]);
        File.WriteAllBytes(SavePath, hostile);

        Assert.Null(Legacy.LoadObject());
        // The save must give up with an error and leave the unreadable bytes as they are.
        FileSave.SaveImmediate(FileType.Save, "[1]");
        Assert.Equal(hostile, File.ReadAllBytes(SavePath));
    }

    [Fact]
    public void A_resource_that_somebody_changed_is_reported()
    {
        // The list holds the hash of "good" alone, so "Kept" loads, while "Changed" gives null and
        // one event that carries its name.
        var sums = $$"""{ "filesSums": ["{{Crypto.GetStringSha256Hash("good")}}"] }""";
        using var content = new ChangedContent(("Data/SumsObjs", sums), ("Kept", "good"), ("Changed", "bad"));
        using var stage = StartStage.Open(options: content.Use).UntilStage(LoadingStage.EndOfStartup);
        stage.Expect("manifest failed", "Uh oh, something went wrong!");
        Assert.Equal(("good", null), (FileLoad.LoadResourceFile("Kept"), FileLoad.LoadResourceFile("Changed")));
        Assert.Single(EventJournal.Recent, sent => sent.Name == "Tutorial Complete" && Equals(sent.Field("counter"), "Changed"));
    }
}
