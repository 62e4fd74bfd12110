using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.Dormant.Core.Online.Cassettes;

/// <summary>
/// Knows where cassettes lie in the online database. A game with matches derives its own finder; this one has none.
/// </summary>
public abstract class CassetteFirebase : Component
{
    public const int MaxUserCassettes = 10000;
    public const int CurrentUserCassetteCount = int.MaxValue;
    public const string CassetteMetadataPath = "metadata";
    public const string CassetteUserPath = "cassettes_user";
    public const string RecordingUserPath = "recordings";
    public const string RecordingDownloadPath = RecordingUserPath;
    public const string RecordingUploadPath = RecordingUserPath;

    const string DevelopmentPath = "cassettes_dev";

    /// <summary>Whether the players' cassettes are used, not the developers'.</summary>
    public static bool ProdURL => !GameInstance.Current.Options.Development;

    public static string CassetteDownloadPath => ProdURL ? "cassettes" : DevelopmentPath;

    public static string CassetteUploadPath => ProdURL ? CassetteUserPath : DevelopmentPath;

    /// <summary>The game's version as a key of the database.</summary>
    public static string Version => QVGameManager.AppVersion.Replace('.', '_');

    public bool FetchingMetadata { get; protected set; }

    public bool FetchingRecording { get; protected set; }

    public static void Create() => Log.Error("Could not create a Cassette Finder - Game unspecified!");

    public virtual string GetCassetteMetadataPath() => CassetteMetadataPath;
}
