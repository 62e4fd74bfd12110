namespace Kestrane.Game.Ui.Controls;

/// <summary>
/// A button that rises under the mouse, a small one as far as a large one. Pressed it shrinks, a small one more than a large
/// one, and springs back. A button without listeners does not react.
/// </summary>
public partial class QVButton : Button
{
    const double ClickSeqLength = 0.1;
    const float Rise = 14;

    readonly List<Graphic> graphics = [];
    ScrollView? scrollRect;
    Tween? animSeq;
    float overriddenScale = 1;

    /// <summary>Whether all of the button's graphics are tinted, not only its target.</summary>
    public bool IsMultiImageButton { get; init; }

    /// <summary>Seconds after creation during which clicks are ignored.</summary>
    public double ClickDelay { get; init; }

    /// <summary>Whether it takes clicks and shows its state.</summary>
    public bool Clickable { get; private set; } = true;

    public bool PlayAudioOnClick { get; set; } = true;

    public Sound.Button ButtonAudioOnClick { get; private set; }

    /// <summary>Whether the pressed scale is fixed rather than derived from the size.</summary>
    public bool OverrideScale { get; init; }

    /// <summary>Whether it reacts to presses even without listeners.</summary>
    public bool AlwaysReceiveEvents { get; private set; }

    public Ease ClickEase { get; init; } = Ease.OutBack;

    /// <summary>Whether only <see cref="CustomGraphicTransform"/> shrinks, so that the touch area keeps its size.</summary>
    public bool ScaleCustomGraphic { get; init; }

    public Node? CustomGraphicTransform { get; init; }

    /// <summary>The node that shrinks; its size decides by how much.</summary>
    public Node RT => ScaleCustomGraphic && CustomGraphicTransform.IsAlive() ? CustomGraphicTransform : Node;

    /// <summary>The scale at rest.</summary>
    public float StartScale { get; private set; } = -1;

    public float ScaleDimension => Math.Max(RT.Width, RT.Height);

    /// <summary>Maps a value from one range to another.</summary>
    public static float Map(float value, float fromMin, float fromMax, float toMin, float toMax) =>
        float.Lerp(toMin, toMax, fromMin == fromMax ? 0 : Math.Clamp((value - fromMin) / (fromMax - fromMin), 0, 1));

    /// <summary>The scale while pressed.</summary>
    public float GetClickScale() => OverrideScale ? overriddenScale : StartScale * Map(ScaleDimension, 50, 150, 0.8f, 0.95f);

    public override void OnPress(Touch touch)
    {
        if (scrollRect.IsAlive())
            touch.HandDragTo(scrollRect);
        base.OnPress(touch);
        if ((IsUsable && OnClick.HasFixed) || AlwaysReceiveEvents)
            DownAnimation();
    }

    public override void OnRelease(Touch touch)
    {
        base.OnRelease(touch);
        UpAnimation();
    }

    public override void OnEnter(Touch touch)
    {
        base.OnEnter(touch);
        if (State == ControlState.Pressed && OnClick.HasFixed)
            DownAnimation();
    }

    public override void OnLeave(Touch touch)
    {
        base.OnLeave(touch);
        UpAnimation();
    }

    protected override void OnCreated()
    {
        if (StartScale < 0)
            StartScale = RT.Scale.X;
        OnStateChanged.Add(state =>
        {
            if (state != ControlState.Pressed)
                UpAnimation();
        });
        if (IsMultiImageButton)
            graphics.AddRange(Find.Below<Graphic>(Node));
        if (ClickDelay > 0)
            DelayedClickable();
    }

    protected override void OnDisabled()
    {
        KillSequence();
        RT.Scale = new(StartScale);
        base.OnDisabled();
    }

    protected override void Click()
    {
        if (!Clickable)
            return;
        ButtonAudio();
        base.Click();
    }

    protected override void ShowState(double seconds)
    {
        if (graphics.Count == 0)
        {
            if (Clickable)
                base.ShowState(seconds);
        }
        else if (Colors is not null)
        {
            foreach (var graphic in graphics.Where(Alive.IsAlive))
                graphic.ColorTo(Colors.Of(State), seconds).Unscaled().Named("state");
        }
    }

    protected virtual void DownAnimation() => Scale(GetClickScale());

    protected virtual void UpAnimation() =>
        Scale(State == ControlState.Hovered && OnClick.HasFixed ? StartScale * (1 + Rise / ScaleDimension) : StartScale);

    protected virtual void ButtonAudio()
    {
        if (PlayAudioOnClick)
            Sound.PlayButton(ButtonAudioOnClick);
    }

    // A delayed call, unlike a routine, goes on while the button is switched off.
    void DelayedClickable()
    {
        Clickable = false;
        Node.After(ClickDelay, () =>
        {
            Clickable = true;
            ShowState(0);
        });
    }

    void Scale(float scale)
    {
        KillSequence();
        if (RT.Scale.X != scale)
            animSeq = RT.ScaleTo(scale, ClickSeqLength).Ease(ClickEase).Unscaled();
    }

    void KillSequence() => animSeq?.Stop();
}
