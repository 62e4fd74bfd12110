namespace Kestrane.Game.Ui.Audio;

/// <summary>Gives the sound of a button to something else that is tapped.</summary>
public sealed class TapSound : Component, IClickHandler
{
    void IClickHandler.OnClick(Touch touch) => Sound.PlayButton();
}
