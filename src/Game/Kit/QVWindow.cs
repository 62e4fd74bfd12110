using System.Collections;
using Kestrane.Game.Foundation;

namespace Kestrane.Game.Kit;

/// <summary>
/// A window above everything that is open; what lies below is dimmed and out of reach. The player leaves it by its cross, the
/// back key or a touch beside it, code by <see cref="CloseWindow"/>. It dies with its scene. A routine can wait for its end.
/// </summary>
/// <example><code>
/// sealed class PiggyBankWindow : QVWindow
/// {
///     protected override void OnCreated()
///     {
///         var card = Card("Piggy bank", (860, 900));
///         card.Picture("Shop/Pig", Top(150), 380);
///         card.Button(Skin.Gold, "Break it", Bottom(60), Break);
///     }
/// }
///
/// new PiggyBankWindow().Open();
/// </code></example>
public class QVWindow : QVDialogMono, IWait
{
    const float ClosedScale = 0.8f;

    FadeGroup fade = null!;
    Node shield = null!;
    bool isLeaving;

    /// <summary>What opens and closes above the dimmed back. Parts that stand on no card belong here.</summary>
    public Node Body { get; private set; } = null!;

    /// <summary>Whether it has come to rest; neither the back key nor a touch beside it closes it before.</summary>
    public bool FinishedOpen { get; private set; }

    /// <summary>Whether it is there and not on its way out.</summary>
    public bool IsShowing => IsRunning && !isLeaving;

    public Listeners OnFinishOpen { get; } = new();

    /// <summary>Raised when it begins to close.</summary>
    public Listeners OnClosing { get; } = new();

    /// <summary>Raised when it was closed and is out of sight.</summary>
    public Listeners OnClosed { get; } = new();

    public override bool CanNativeClose => FinishedOpen && base.CanNativeClose;

    /// <summary>Keeps a second window of this kind from opening while there is one.</summary>
    protected virtual bool AllowOnlyOneInstance => false;

    /// <summary>Whether a touch beside its parts closes it.</summary>
    protected virtual bool ClosesWhenTouchedBeside => true;

    /// <summary>How dark what lies below becomes, from 0 to 1.</summary>
    protected virtual float Dimming => 0.65f;

    bool IWait.IsOver => IsDestroyed;

    /// <summary>Opens it; answers the window that is open instead where there may be only one.</summary>
    public QVWindow Open()
    {
        if (AllowOnlyOneInstance && Find.All<QVWindow>().FirstOrDefault(IsTwin) is { } twin)
        {
            Log.Info($"[QVWindow] {GetType().Name} is open already.");
            return twin;
        }
        var node = Scenes.Active.Root.Canvas(GetType().Name, Layers.Windows);
        fade = node.Add<FadeGroup>();
        var dim = node.Dim(Dimming).Node;
        if (ClosesWhenTouchedBeside)
            dim.Add(new Button { HasNavigation = false }).OnClick.Add(GoBack);
        Body = node.Frame();
        shield = node.Part("Shield", Fill());
        shield.Add<Touchable>();
        shield.Hide();
        node.Add(this);
        return this;
    }

    /// <summary>
    /// Opens it as soon as nothing else is open. Windows that wait come one after the other, in the order in which they were
    /// asked for, and no more once their screen is gone.
    /// </summary>
    public void OpenInTurn(Component screen)
    {
        screen.Run(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Until(static () => !BackKey.IsScreenCovered);
            Open();
        }
    }

    /// <summary>Puts a card in the middle, with a title and the cross that closes the window.</summary>
    public Node Card(string title, (float Width, float Height) size)
    {
        var card = Body.Card(title, size);
        Node.Get<Canvas>()!.TurnsWithWindow = true;
        Body.Add(new CardFit(card));
        if (CanDismissWithBackButton)
            card.RoundButton(Sign.Close, "Close", TopRight(-24, -24), OnAndroidBackButtonPressed, plate: Plates.Cross);
        return card;
    }

    public void CloseWindow()
    {
        if (!IsShowing)
            return;
        Sound.Play(Sound.Others.MenuExit);
        Leave(Finish);
        OnClosing.Raise();
    }

    /// <summary>Puts it away as it is, until <see cref="Show"/> brings it back.</summary>
    public void Hide()
    {
        if (IsShowing)
            Leave(Node.Hide);
    }

    public virtual void Show()
    {
        if (!Node.ActiveSelf)
            Node.Show();
        else if (isLeaving)
            Appear();
    }

    public override void OnAndroidBackButtonPressed() => CloseWindow();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Appear();
    }

    bool IsTwin(QVWindow other) => other.GetType() == GetType() && other.IsShowing;

    void Appear()
    {
        Sound.Play(Sound.Others.MenuOpen);
        isLeaving = FinishedOpen = false;
        shield.Hide();
        fade.Alpha = 0;
        Body.Scale = new(ClosedScale);
        Swing(1, 1, 0.2, Ease.OutBack).Then(() =>
        {
            FinishedOpen = true;
            OnFinishOpen.Raise();
        });
    }

    // A second tap must reach neither the buttons again nor what comes to light below them.
    void Leave(Action gone)
    {
        isLeaving = true;
        FinishedOpen = false;
        shield.Show();
        Swing(0, ClosedScale, 0.1, Ease.InBack).Then(gone);
    }

    Tween Swing(float alpha, float scale, double seconds, Ease ease)
    {
        fade.FadeTo(alpha, seconds).Unscaled().Named("window");
        return Body.ScaleTo(scale, seconds).Ease(ease).Unscaled().Named("window");
    }

    void Finish()
    {
        Node.Hide();
        OnClosed.Raise();
        Node.Destroy();
    }
}
