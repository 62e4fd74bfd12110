using System.Text;

namespace Kestrane.Services;

/// <summary>The platform's record of achievements. Here it is the file "achievements.json".</summary>
public static class AchievementService
{
    const string SignedInKey = "achievements-signed-in";

    static readonly PerGame<Dictionary<string, double>> percents =
        new(() => SafeFile.Read(FilePath, content => Json.Read<Dictionary<string, double>>(content)!, out _) ?? []);

    /// <summary>Whether the player is signed in to the platform, which they do outside the game.</summary>
    public static bool IsSignedIn
    {
        get => Preferences.GetInt(SignedInKey) == 1;
        set => Preferences.SetInt(SignedInKey, value ? 1 : 0);
    }

    static string FilePath => Path.Combine(GameInstance.Current.Options.DataFolder, "achievements.json");

    /// <summary>The reported percentage of each achievement, by id.</summary>
    public static async Task<Dictionary<string, double>> Load()
    {
        await LocalServices.Current.Social.AnswerOnline();
        return new(percents.Value);
    }

    public static async Task Report(string id, double percent)
    {
        await LocalServices.Current.Social.AnswerOnline();
        percents.Value[id] = Math.Max(percents.Value.GetValueOrDefault(id), percent);
        SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(Json.Write(percents.Value)));
        ServiceRecords.Add("achievements", "Report", ("id", id), ("percent", percent));
    }
}
