using Kestrane.Game.Core.Start.Configuration;

namespace Kestrane.Game.Core.Start.Manager;

/// <summary>The tips of the loading screen. Some are riddles, whose answers are shown on a tap.</summary>
static class LoadingTips
{
    // The classic interface has fewer.
    const string LevelsOf2026 = "Over 2500+ levels!";

    static readonly (string TipStart, string Answer)[] answers =
    [
        ("Tips for getting along", "Let them find the first word!"),
        ("I am a 5 letter word", "BANANA. Well spotted: it has six letters!"),
        ("What game helps", "Kestrane, of course!"),
        ("What word becomes shorter", "SHORT. Add ER and it is SHORTER!"),
        ("What is the longest word", "SMILES. There is a MILE from S to S!"),
        ("What starts with T", "A TEAPOT, with tea in it!"),
    ];

    public static IEnumerable<string> All =>
        (Resources.Text("Texts/Tips") ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(tip => tip.Replace("\\n", "\n"))
            .Where(tip => tip != LevelsOf2026
                || QVGameManager.GetLastExperimentValue(ExperimentHelper.EXPERIMENT_2026_UPDATE) == 1);

    /// <summary>Null for a tip that is not a riddle.</summary>
    public static string? AnswerTo(string tip) => Array.Find(answers, each => tip.StartsWith(each.TipStart)).Answer;
}
