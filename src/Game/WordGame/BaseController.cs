using System.Collections;
using Kestrane.Game.Core.Classic;

namespace Kestrane.Game.WordGame;

/// <summary>The base of the word game's scene controllers. It counts scene entries and flushes the preferences.</summary>
public abstract class BaseController<T> : StrictSingleton<T>
    where T : BaseController<T>
{
    const double SavePeriod = 5;

    protected BaseController() => AutoFlagDDOL = false;

    public string SceneName { get; } = Scenes.Active.Name;

    /// <summary>How often the player has entered this scene, this time included.</summary>
    public int NumofEnterScene { get; private set; }

    /// <summary>Whether the scene plays the music of the levels; the game screen chooses its own.</summary>
    protected virtual bool PlaysMusic => true;

    /// <summary>Flushes the preferences every few seconds, for as long as it runs.</summary>
    public static IEnumerator SavePrefs()
    {
        while (true)
        {
            yield return Wait.Seconds(SavePeriod);
            CPlayerPrefs.Save();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CPlayerPrefs.UseRijndael(true);
        NumofEnterScene = CUtils.IncreaseNumofEnterScene(SceneName);
        CPlayerPrefs.Save();
        JobWorker.OnEnterScene.Raise(SceneName);
        if (PlaysMusic && GameLook.Current == GameLook.New)
            Music.Play(Music.Type.BG);
    }

    protected override void OnPause(bool paused)
    {
        Log.Info("On Application Pause");
        CPlayerPrefs.Save();
    }
}
