namespace Kestrane.Game.Dormant.WordGame;

/// <summary>Shows a way out of the game when the back key goes down. Players close the window instead.</summary>
sealed class AndroidQuitScreen(Node screen) : Component
{
    public static void QuitAndroidGame()
    {
        Log.Info("Quitting the game!");
        GameInstance.Current.Quit();
    }

    protected override void OnStart() =>
        BackKey.Add(this, () =>
        {
            var wasHidden = !screen.ActiveSelf;
            screen.Show();
            return wasHidden;
        }, BackLayer.Window);
}
