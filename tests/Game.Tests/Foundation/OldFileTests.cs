/*
 * Checks how much free space a write demands, and that startup moves the old daily puzzle file
 * into the current save and deletes it.
 */
using Kestrane.Game.Core.Start.Manager;
using Kestrane.Game.Features.DailyChallenge;
using Kestrane.Game.Foundation.OldFiles;

namespace Kestrane.Game.Tests.Foundation;

public class OldFileTests
{
    internal static string SavePath => FileSerializer.GetFilePath(FileType.Save);

    /// <summary>
    /// File and backup take twice the size: 80 of about 100 MB leaves too little in reserve, 60
    /// leaves enough.
    /// </summary>
    [Theory]
    [InlineData(40_000_000, false)]
    [InlineData(30_000_000, true)]
    public void A_write_leaves_room_for_its_backup_and_a_reserve(long bytes, bool fits) =>
        Assert.Equal(fits, FileSave.HasRoomFor(bytes, freeMegabytes: 100));

    [Fact]
    public void An_old_daily_puzzle_file_is_carried_over_at_the_first_start()
    {
        using var stage = StartStage.Open();
        var path = SavePath + "DailyChallengeUserInfonew";
        FileSave.SaveEncrypted(FileType.Save, """{ "gamesCompletedTotal": 17 }""", path);
        stage.UntilStage(LoadingStage.EndOfStartup);

        Assert.Equal(17, DailyChallengeSaveInfoHandler.Load()!.gamesCompletedTotal);
        Assert.False(File.Exists(path));
    }
}
