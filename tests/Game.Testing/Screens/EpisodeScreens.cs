/*
 * Describes moments of the story's episodes. Line has Playing read up to the line before the
 * wanted one, and its opening step taps the scene to move on. Seconds then decides how much of the
 * new line has been typed.
 */
using Kestrane.Game.Features.Story.Playback;

namespace Kestrane.Game.Testing.Screens;

static class EpisodeScreens
{
    const double Typed = 3.5;

    static readonly GameScreen opening = new("Episode: opening", BeforeOpening, _ => StoryManager.Instance.PlayEpisode("ch1_ep1"))
    {
        Seconds = Typed,
    };

    static readonly GameScreen letter = Line("Episode: letter", "ch1_ep1", tasksDone: 0, line: 7);
    static readonly GameScreen answer = Line("Episode: answer", "ch1_ep2", tasksDone: 3, line: 2);
    static readonly GameScreen talk = Line("Episode: talk", "ch2_ep2", tasksDone: 8, line: 4);

    /// <summary>
    /// Overrides the 3.5 seconds that Line sets, so this one is caught earlier.
    /// </summary>
    static readonly GameScreen cliffhanger =
        Line("Episode: cliffhanger", "ch1_ep3", tasksDone: 4, line: 11) with { Seconds = 1.5 };

    static readonly GameScreen cat = Line("Episode: cat", "ch1_ep2", tasksDone: 3, line: 10);

    static readonly GameScreen comet = Line("Episode: comet", "ch6_ep3", tasksDone: 29, line: 7);

    static readonly GameScreen skip = new("Episode: skip", () => Playing("ch1_ep2", 3, line: 2), stage => stage.Tap("Skip"));

    static GameScreen Line(string name, string id, int tasksDone, int line) =>
        new(name, () => Playing(id, tasksDone, line - 1), stage => stage.TapScene()) { Seconds = Typed };

    // A stepped clock would outrun the thread that decodes the backdrop.
    static Stage BeforeOpening()
    {
        var stage = StoryStage.Start();
        StoryManager.GetBackground("foyer_90")!.Prepare().Wait();
        return stage;
    }

    static Stage Playing(string id, int tasksDone, int line)
    {
        var stage = StoryStage.Start(tasksDone: tasksDone);
        StoryManager.Instance.PlayEpisode(id);
        // Waiting for the typing to end means the next tap always starts from a complete line.
        return stage.Read(line - 1).Until(() => !PlaybackStage.Box.IsTyping);
    }
}
