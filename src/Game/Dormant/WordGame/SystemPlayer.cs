namespace Kestrane.Game.Dormant.WordGame;

/// <summary>Plays one of several sounds of the content, chosen at random. The game uses <c>Sound</c>.</summary>
sealed class SystemPlayer(IReadOnlyList<string> trackList) : Component
{
    SoundSource source = null!;

    public void Play()
    {
        source.Clip = Resources.Sound("Sounds/" + Rng.Effects.Pick(trackList));
        source.Play();
    }

    public void SetMute(bool isMuted) => source.Mute = isMuted;

    protected override void OnCreated() => source = Node.Add<SoundSource>();
}
