using Kestrane.Game.Features.Story.Playback;

namespace Kestrane.Game.Testing.Screens;

static class EpisodeScreens
{
    static readonly GameScreen opening = Episode("Episode: opening", "ch1_ep1", lines: 0);
    static readonly GameScreen talk = Episode("Episode: talk", "ch2_ep1", lines: 6);
    static readonly GameScreen answer = Episode("Episode: answer", "ch1_ep2", lines: 1);
    static readonly GameScreen letter = Episode("Episode: letter", "ch1_ep1", lines: 6);
    static readonly GameScreen cliffhanger = Episode("Episode: cliffhanger", "ch1_ep3", lines: 10) with { Seconds = 1.5 };

    static readonly GameScreen skip = new("Episode: skip", () => Playing("ch1_ep2", lines: 1), stage => stage.Tap("Skip"));

    static GameScreen Episode(string name, string id, int lines) =>
        lines == 0
            ? new(name, PlaybackStage.Start, _ => StoryManager.Instance.PlayEpisode(id)) { Seconds = 3.5 }
            : new(name, () => Playing(id, lines - 1), stage => stage.TapScene()) { Seconds = 3.5 };

    static Stage Playing(string id, int lines)
    {
        var stage = PlaybackStage.Start();
        StoryManager.Instance.PlayEpisode(id);
        return stage.Read(lines).Until(() => !PlaybackStage.Box.IsTyping);
    }
}
