namespace Kestrane.Game.Foundation.Saves;

/// <summary>
/// Moves save files between memory and storage. Each <see cref="Load"/> and <see cref="Save"/> raises exactly one event, at once
/// or in a later frame.
/// </summary>
public abstract class SaveBackend
{
    public Listeners<LoadFailureReason, string> OnLoadFail { get; } = new();

    public Listeners OnLoadSuccess { get; } = new();

    public Listeners<SaveFailureReason, string> OnSaveFail { get; } = new();

    public Listeners OnSaveSuccess { get; } = new();

    /// <summary>Loads every stored file into memory.</summary>
    public abstract void Load();

    /// <summary>Writes every dirty file that is not cache-only.</summary>
    public abstract void Save();

    /// <summary>Removes a file from the store.</summary>
    public abstract void Delete(SaveFile file);

    /// <summary>Blocks until a running save is done and its event is raised.</summary>
    public virtual void Finish()
    {
    }

    protected void LoadSucceeded() => OnLoadSuccess.Raise();

    protected void LoadFailed(LoadFailureReason reason, string extraInfo) => OnLoadFail.Raise(reason, extraInfo);

    protected void SaveSucceeded() => OnSaveSuccess.Raise();

    protected void SaveFailed(SaveFailureReason reason, string extraInfo) => OnSaveFail.Raise(reason, extraInfo);
}
