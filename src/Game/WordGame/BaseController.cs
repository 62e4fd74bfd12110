using Kestrane.Game.Core.Progress;

namespace Kestrane.Game.WordGame;

/// <summary>The base of what runs a screen of the word game. It sees that the player's progress is on the disk.</summary>
public abstract class BaseController<T> : StrictSingleton<T>
    where T : BaseController<T>
{
    protected BaseController() => AutoFlagDDOL = false;

    /// <summary>The scene that the screen belongs to.</summary>
    public string SceneName { get; } = Scenes.Active.Name;

    /// <summary>How often the player has come here, this time included.</summary>
    public int NumofEnterScene { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        CPlayerPrefs.UseRijndael(true);
        NumofEnterScene = CUtils.IncreaseNumofEnterScene(SceneName);
        CPlayerPrefs.Save();
    }

    protected override void OnPause(bool paused)
    {
        Log.Info("On Application Pause");
        CPlayerPrefs.Save();
    }
}
