using System.Collections;

namespace Kestrane.Game.Ui.Windows;

/// <summary>
/// A modal window that dims and blocks what lies below. The player closes it with its cross, the back key or a tap outside;
/// code calls <see cref="CloseWindow"/>. It is destroyed with its scene. A routine can yield it to wait until it closes.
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
public class QVWindow : QVModal, IWait
{
    const float DeepDim = 0.94f;
    const double CardFadeLength = 0.04;

    FadeGroup fade = null!;
    FadeGroup dimming = null!;
    Image dim = null!;
    Node shield = null!;
    PopupControl? popupControl;
    bool isLeaving;
    bool canNativeClose;

    /// <summary>The animated container above the dimmed backdrop. Add parts that are not on a card here.</summary>
    public Node WindowRect { get; private set; } = null!;

    /// <summary>Whether the opening animation has ended; until then the back key and taps outside are ignored.</summary>
    public bool FinishedOpen { get; private set; }

    /// <summary>Whether it is visible and not closing.</summary>
    public bool IsShowing => IsRunning && !isLeaving;

    public Listeners OnFinishOpen { get; } = new();

    /// <summary>Raised when it begins to close.</summary>
    public Listeners OnClosing { get; } = new();

    /// <summary>Raised when the closing animation has ended.</summary>
    public Listeners OnClosed { get; } = new();

    /// <summary>Whether anything can close it.</summary>
    public bool AllowedToClose { get; set; } = true;

    public override bool CanNativeClose => canNativeClose && base.CanNativeClose;

    /// <summary>The title label of its card; null without a card or a title.</summary>
    public Label? CardTitle { get; private set; }

    /// <summary>Keeps a second window of this kind from opening while there is one.</summary>
    protected virtual bool AllowOnlyOneInstance => false;

    /// <summary>Whether closing destroys it; if not, it is hidden and <see cref="Show"/> reopens it.</summary>
    protected virtual bool DestroyOnClose => true;

    /// <summary>Whether a tap outside closes it.</summary>
    protected virtual bool ClosesWhenTouchedBeside => true;

    /// <summary>The backdrop's opacity, from 0 to 1.</summary>
    protected virtual float EndBGTransparency => 0.65f;

    protected virtual bool AnimateOnEnable => true;

    protected virtual bool AnimateOnClose => true;

    /// <summary>The scale that it opens from and closes to.</summary>
    protected virtual float StartScale => 0.8f;

    protected virtual float EndScale => 1;

    /// <summary>Seconds before it begins to open.</summary>
    protected virtual double WinSeqDelay => 0;

    protected virtual double WinSeqOpenLength => 0.2;

    protected virtual double WinSeqCloseLength => 0.1;

    protected virtual Ease WindowEaseOpen => Ease.OutBack;

    protected virtual Ease WindowEaseClose => Ease.InBack;

    bool IWait.IsOver => IsDestroyed;

    /// <summary>Opens it. If only one instance is allowed and one is open, returns that one.</summary>
    public QVWindow Open()
    {
        if (AllowOnlyOneInstance && OpenModals.OfType<QVWindow>().FirstOrDefault(IsTwin) is { } twin)
        {
            Log.Info($"[QVWindow] Closed {GetType().Name} due to another Modal Instance being open");
            return twin;
        }
        var node = Scenes.Active.Root.Canvas(GetType().Name, Layers.Windows);
        fade = node.Add<FadeGroup>();
        dim = node.Dim(EndBGTransparency);
        dimming = dim.Node.Add<FadeGroup>();
        if (ClosesWhenTouchedBeside)
            dim.Node.Add(new Button { HasNavigation = false, Guard = TapGuard.Leaving }).OnClick.Add(GoBack);
        WindowRect = node.Frame();
        shield = node.Part("Shield", Fill());
        shield.Add<Touchable>();
        shield.Hide();
        node.Add(this);
        return this;
    }

    /// <summary>Puts a card in the middle, with a title and the cross that closes the window.</summary>
    /// <param name="title">The title on its ribbon.</param>
    /// <param name="size">How large it is.</param>
    /// <param name="wideSize">How large it is in a window that is wider than high, if that differs.</param>
    /// <param name="look">Its colours; paper unless told otherwise.</param>
    public Node Card(
        string title, (float Width, float Height) size, (float Width, float Height)? wideSize = null, CardLook? look = null)
    {
        var card = WindowRect.Card(title, size, look: look);
        CardTitle = card.GetBelow<Label>();
        TurnWithWindow();
        var (width, height) = wideSize ?? size;
        WindowRect.Add(new CardFit(card, new(width, height), Parts.RibbonRise) { OnPlaced = DeepenDim });
        if (CanDismissWithBackButton)
        {
            var cross = card.CloseButton(TopRight(-24, -24), OnAndroidBackButtonPressed);
            popupControl = Node.Add(new PopupControl { CloseButton = cross, Enabled = false });
        }
        return card;
    }

    /// <summary>
    /// A card around two blocks, which stand one above the other in a tall window and side by side in a wide one.
    /// </summary>
    /// <param name="title">The title on its ribbon.</param>
    /// <param name="first">The size of the upper or left block.</param>
    /// <param name="second">The size of the lower or right block.</param>
    /// <param name="look">Its colours, if it is not of paper.</param>
    public (Node First, Node Second) PairCard(
        string title, (float Width, float Height) first, (float Width, float Height) second, CardLook? look = null)
    {
        const float head = 120, margin = 44, gap = 32;
        var card = Card(
            title,
            (Math.Max(first.Width, second.Width) + 2 * margin, head + first.Height + gap + second.Height + margin),
            (first.Width + gap + second.Width + 2 * margin, head + Math.Max(first.Height, second.Height) + margin),
            look);
        var body = card.Part("Body", at => at.Fill(margin, head, margin, margin));
        body.SendToBack();
        var blocks = (First: body.Part("First", Middle(), first), Second: body.Part("Second", Middle(), second));
        body.Add(new PairLayout(blocks.First, blocks.Second, gap, margin: 0));
        return blocks;
    }

    public void CloseWindow()
    {
        if (!IsShowing || !AllowedToClose)
            return;
        Sound.Play(Sound.Others.MenuExit);
        Leave(FinishClose);
        OnClosing.Raise();
    }

    /// <summary>
    /// Closes it by itself when what it shows has ended, such as the season of an event, as soon as nothing lies above it.
    /// </summary>
    protected void CloseWhen(Func<bool> hasEnded) => this.Run(WaitForEnd(hasEnded));

    /// <summary>Hides it without closing, until <see cref="Show"/> is called.</summary>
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
            OpenAnimation();
    }

    /// <summary>Overrides whether the back key closes it, until it next opens or closes.</summary>
    public void OverrideCanNativeClose(bool canClose) => canNativeClose = canClose;

    public override void OnAndroidBackButtonPressed() => CloseWindow();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        OpenAnimation();
    }

    /// <summary>Gives it room for 1920 x 1080 in a wide window. A window with a card has that already.</summary>
    protected void TurnWithWindow() => Node.Get<Canvas>()!.TurnsWithWindow = true;

    /// <summary>Destroys or hides the window after the closing animation.</summary>
    protected virtual void FinishClose()
    {
        Node.Hide();
        OnClosed.Raise();
        if (DestroyOnClose)
            Node.Destroy();
    }

    IEnumerator WaitForEnd(Func<bool> hasEnded)
    {
        yield return Wait.Until(() => FinishedOpen && AllowedToClose && IsTopModal() && hasEnded());
        CloseWindow();
    }

    // Half a counter that shows from under the cross looks like a mistake.
    void DeepenDim(bool coversCounters) => dim.Color = Palette.DeepNight.Fade(coversCounters ? DeepDim : EndBGTransparency);

    bool IsTwin(QVWindow other) => other.GetType() == GetType() && other.IsShowing;

    void OpenAnimation()
    {
        Sound.Play(Sound.Others.MenuOpen);
        isLeaving = FinishedOpen = canNativeClose = false;
        shield.Hide();
        fade.Alpha = dimming.Alpha = 0;
        WindowRect.Scale = new(StartScale);
        var seconds = AnimateOnEnable ? WinSeqOpenLength : 0;
        Swing(1, EndScale, seconds, WindowEaseOpen, FinishOpen, WinSeqDelay);
        fade.FadeTo(1, seconds / 2).Delay(WinSeqDelay).Unscaled().Named("window");
    }

    void FinishOpen()
    {
        popupControl?.Enabled = true;
        FinishedOpen = canNativeClose = true;
        OnFinishOpen.Raise();
    }

    // Blocks input meanwhile: a second tap must reach neither its buttons nor the screen below.
    void Leave(Action gone)
    {
        isLeaving = true;
        FinishedOpen = canNativeClose = false;
        shield.Show();
        var seconds = AnimateOnClose ? WinSeqCloseLength : 0;
        Swing(0, StartScale, seconds, WindowEaseClose, gone);

        // A card is seen to shrink; a page, which fills the window, can only fade.
        var fadeLength = EndBGTransparency > 0 ? Math.Min(CardFadeLength, seconds) : seconds;
        fade.FadeTo(0, fadeLength).Delay(seconds - fadeLength).Unscaled().Named("window");
    }

    void Swing(float alpha, float scale, double seconds, Ease ease, Action done, double delay = 0)
    {
        dimming.FadeTo(alpha, seconds).Ease(Ease.OutQuad).Delay(delay).Unscaled().Named("window");
        WindowRect.ScaleTo(scale, seconds).Ease(ease).Delay(delay).Unscaled().Named("window").Then(done);
    }
}
