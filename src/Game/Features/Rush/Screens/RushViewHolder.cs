using Kestrane.Game.Core.Hooks;
using Kestrane.Game.WordGame;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>Opens the rush's three windows.</summary>
static class RushViewHolder
{
    public static void ShowIntro() => new RushMode_Intro(QVRushModeController.Instance.StartRushMode).Open();

    public static void ShowLeaderBoard() => new LeaderBoard().Open();

    /// <summary>Lets the end screen wait for its turn, if a reward waits.</summary>
    public static void ShowPendingReward()
    {
        if (!RushModePrefs.IsPendingRewards || !MainController.Available)
            return;
        RushLog.Info("Player has pending rewards");
        PopupQueue.Add(PopupTurn.EventResult, static () => new RushMode_EndScreen().Open());
    }
}
