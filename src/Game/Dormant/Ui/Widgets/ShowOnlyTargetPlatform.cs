namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>Hides its part unless it is meant for this kind of device.</summary>
public sealed class ShowOnlyTargetPlatform(bool showIOS = true, bool showAndroid = true, bool showStandalone = true) : Component
{
    protected override void OnStart() =>
        Node.ActiveSelf = OperatingSystem.IsIOS() ? showIOS : OperatingSystem.IsAndroid() ? showAndroid : showStandalone;
}
