/*
 * Checks when a story character hums, by recording the name of each sound played while speakers
 * and portraits are passed to the voice manager.
 */
using Kestrane.Game.Features.Story.Playback;
using Kestrane.Game.Features.Story.Shell;

namespace Kestrane.Game.Tests.Features.Story;

public class VoiceTests
{
    readonly List<string> heard = [];

    [Fact]
    public void Speakers_are_heard_when_they_begin_and_when_they_feel_strongly()
    {
        using var stage = Start();
        Say("emma", "emma_happy");
        Say("emma", "emma_happy");
        Say("emma", "emma_sad");
        Say("emma", "emma_Angry_2");
        stage.Seconds(3.1);
        Say("somebody", "portrait");
        // The second happy line and the sad one stay silent, anger is heard although the speaker
        // is the same, and a portrait without a known mood hums neutrally. Trimming the 2 treats
        // both variants of a hum as one.
        Assert.Equal(["HumHappy", "HumAngry", "HumNeutral"], heard.Select(name => name.TrimEnd('2')));
        Assert.All(heard, name => Assert.NotNull(Resources.Sound("Sounds/" + name)));
    }

    [Fact]
    public void Nobody_hums_the_same_twice_in_a_row_and_the_switch_silences_all()
    {
        using var stage = Start();
        // A new speaker each time makes every line a beginning, hence ten hums.
        for (var i = 0; i < 10; i++)
            Say($"speaker {i}", "scared");
        Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
        AudioManager.Instance.SetSoundEnabled(false);
        Say("emma", "scared");
        Assert.Equal(10, heard.Count);
    }

    static void Say(string speaker, string portrait) => CharacterVoiceManager.Instance.PlayVoiceFromPortrait(speaker, portrait);

    Stage Start()
    {
        var stage = Stage.Start();
        Sound.OnPlay.Add(heard.Add);
        return stage;
    }
}
