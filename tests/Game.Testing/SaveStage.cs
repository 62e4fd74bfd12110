/*
 * Runs a bare game whose setup installs a local save backend and a save manager, then waits for
 * loading to settle unless asked not to.
 */
namespace Kestrane.Game.Testing;

/// <summary>A running game that has nothing but its saves.</summary>
public static class SaveStage
{
    public static Stage Start(string? dataFolder = null, bool loaded = true)
    {
        var stage = Stage.Start(
            () =>
            {
                SaveFileManager.UseBackend(new LocalBackend(LocalBackend.DefaultFolder));
                new Node("Saves").Add<SaveFileManager>().Enabled = loaded;
            },
            dataFolder: dataFolder);
        // A failed load also ends the wait, so callers check the status themselves.
        return loaded ? stage.Until(() => SaveFileManager.LoadedStatus is LoadStatus.Loaded or LoadStatus.LoadFailed) : stage;
    }

    public static string FileOf(this Stage stage, string name) => Path.Combine(stage.DataFolder, "saves", name);
}
