namespace Kestrane.Game.Kit;

/// <summary>Plays the game's short sounds by the names that they have in the content.</summary>
public static class Sounds
{
    static readonly PerGame<SoundSource> source = new(() =>
    {
        var node = new Node("Sounds");
        node.Persist();
        return node.Add<SoundSource>();
    });

    public static void Play(string name, float volume = 1, float pitch = 1) =>
        source.Value.PlayOnce(Resources.Sound("Sounds/" + name), volume, pitch);
}
