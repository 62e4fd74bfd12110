namespace Kestrane.Game.Foundation.Saves;

/// <summary>Loads saves from a folder and writes nothing.</summary>
public sealed class ReadOnlyBackend(string folder, Cipher cipher) : LocalBackend(folder, cipher)
{
    public override void Save() => OnSaveSuccess.Raise();

    public override void Finish()
    {
    }

    public override void Delete(SaveFile file)
    {
    }
}
