using Kestrane.Game.Core.Play.Progress;
using Kestrane.Game.Core.Start.Manager;

namespace Kestrane.Game.WordGame;

/// <content>The game does not call these.</content>
public sealed partial class MainController
{
    public bool IsDictionaryOpen => dictionary.IsDictionaryOpen;

    /// <summary>Asks for permission to send notifications, at the levels where that is due.</summary>
    public void AskForNotificationPermission()
    {
        if (QVGameManager.Instance.CanAskForNotificationPermissioin())
            DialogController.Instance.ShowDialog(DialogType.NotificationPermission, DialogShow.REPLACE_CURRENT);
    }

    public string BuildLevelName() => $"{GameState.CurrentWorld}-{GameState.CurrentSubWorld}-{Level}";

    /// <summary>The visible screen, as the parent of what opens above it.</summary>
    public Node ActiveCanvasTransform => IsOnHomeScreen ? home!.Node : Canvas.Node;
}
