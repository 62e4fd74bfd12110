namespace Kestrane.Game.Foundation.Saves;

/// <summary>Loads saves from a folder and writes nothing.</summary>
public sealed class ReadOnlyBackend(string folder) : LocalBackend(folder)
{
    public override void Save() => SaveSucceeded();

    public override void Finish()
    {
    }

    public override void Delete(SaveFile file)
    {
    }
}
