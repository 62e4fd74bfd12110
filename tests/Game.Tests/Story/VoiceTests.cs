/*
 * Plays portraits through the voice manager and collects the names that Sound.OnPlay reports,
 * which shows when a speaker is heard and that those sounds exist.
 */
using Kestrane.Engine.Testing;
using Kestrane.Game.Story;

namespace Kestrane.Game.Tests.Story;

public class VoiceTests
{
    [Fact]
    public void Speakers_are_heard_when_they_begin_and_when_they_feel_strongly()
    {
        var heard = new List<string>();
        using var stage = Stage.Start();
        Sound.OnPlay.Add(heard.Add);
        Say("emma", "emma_happy");
        // The repeat and the sad portrait must add nothing to the list.
        Say("emma", "emma_happy");
        Say("emma", "emma_sad");
        Say("emma", "emma_Angry_2");
        stage.Seconds(3.1);
        Say("lily", "lily");
        Assert.Equal(["HumHappy", "HumAngry", "HumNeutral"], heard);
        Assert.All(heard, name => Assert.NotNull(Resources.Sound("Sounds/" + name)));

        static void Say(string speaker, string portrait) => CharacterVoiceManager.PlayVoiceFromPortrait(speaker, portrait);
    }
}
