/*
 * Lays out the offer window for a rush run and leaves its words and its closing to subclasses.
 * START goes through OnStartPressed, which raises a shared signal; whoever listens does the actual
 * work.
 */
using Kestrane.Game.Features.Rush.Screens;

namespace Kestrane.Game.Dormant.Features.Rush;

/// <summary>A small window that offers a run. The game offers it through the intro; only the console opens this.</summary>
abstract class RushmodePopup : QVWindow
{
    /// <summary>
    /// The signal is static and so shared by all popups: a window that listens should register
    /// itself as the owner.
    /// </summary>
    public static readonly Signal OnRushModeStart = new();

    protected abstract string PopupTitle { get; }

    protected abstract string PopupContent { get; }

    /// <summary>
    /// Sealed, so that the back button and OnClosePressed cannot come to differ in a subclass.
    /// </summary>
    public sealed override void OnAndroidBackButtonPressed() => OnClosePressed();

    protected abstract void OnClosePressed();

    protected virtual void OnStartPressed() => OnRushModeStart.Raise();

    protected override void OnCreated()
    {
        var card = Card(PopupTitle, (960, 1020), look: RushWindow.Look.Card with { Top = RushWindow.Look.Ground });
        card.Sunburst(Top(), 600, Palette.Sunlight);
        card.Part("Watch", Top(110), (600, 380)).Picture("Rush/Watch", Middle(), 600);
        card.Text(PopupContent, Top(520), 44, Palette.White, 840, lines: 4).IsVerbatim = true;
        card.Button(Skin.Green, "START", Bottom(56), OnStartPressed, 600, 164);
        CardTitle?.IsVerbatim = true;
    }
}
