using Kestrane.Game.Core.Online.Pages;

namespace Kestrane.Game.Dormant.WordGame;

/// <summary>What the buttons of a menu do that folds out. The game uses <c>SettingsDialog</c>.</summary>
sealed class SettingsButton(Node holder) : Component
{
    public static void Pause() => Time.Scale = 0;

    public static void UnPause() => Time.Scale = 1;

    public static void PrivacyPolicy() => WebPages.Open(Settings.Current.PrivacyPage);

    public void ChangeState() => holder.ActiveSelf = !holder.ActiveSelf;
}
