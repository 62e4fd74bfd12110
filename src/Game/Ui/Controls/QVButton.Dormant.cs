namespace Kestrane.Game.Ui.Controls;

/// <content>The game does not call these.</content>
public partial class QVButton
{
    /// <summary>Whether keyboard navigation skips it.</summary>
    public bool OverrideNavToNone
    {
        get => !HasNavigation;
        init => HasNavigation = !value;
    }

    public void SetOnClickAudio(Sound.Button sound) => ButtonAudioOnClick = sound;

    public void OverrideStartScale(float scale) => StartScale = scale;

    /// <summary>Sets the pressed scale that <see cref="OverrideScale"/> uses.</summary>
    public void OverrideEndScale(float scale) => overriddenScale = scale;

    /// <summary>Forwards drags to a list that is not the button's ancestor.</summary>
    public void SetScrollRect(ScrollView scrollRect) => this.scrollRect = scrollRect;

    public void SetAlwaysReceiveEvents(bool always) => AlwaysReceiveEvents = always;
}
