using System.Collections;
using System.Numerics;

namespace Kestrane.Game.Features.Story.Playback.Dialogue;

/// <summary>
/// The dialogue box. It lies over the room, which shows through unless a scene has a background of its own, and a tap
/// anywhere but on its skip button advances the story.
/// </summary>
public sealed class DialogUI : Component, IPressHandler
{
    const double FadeInSeconds = 0.3;
    const double FadeOutSeconds = 0.2;
    const double BackdropFadeSeconds = 0.5;

    Node box = null!;
    FadeGroup fade = null!, backdropFade = null!;
    Image background = null!;
    DialoguePanel panel = null!;
    EpisodeHeader header = null!;
    LetterSheet letter = null!;
    Cliffhanger cliffhanger = null!;
    Picture? backdrop;
    SkipConfirmWindow? confirmation;
    double completedAt = double.NegativeInfinity;
    bool isOpen;

    public DialogEffects Effects { get; private set; } = null!;

    /// <summary>The name boxes of those who have one of their own.</summary>
    public List<SpeakerNameBoxStyle> SpeakerNameBoxStyles { get; set; } = [];

    public bool IsTyping => panel.IsTyping;

    /// <summary>The share of the episode's lines that were shown.</summary>
    public float Progress => header.Progress;

    /// <summary>Opens the box, also while it is still fading out from the episode before.</summary>
    public void Show()
    {
        Interrupt();
        isOpen = true;
        box.Show();
        fade.FadeTo(1, FadeInSeconds).Named("box");
        Effects.Reset();
        letter.Hide(0);
        background.Node.Scale = Vector2.One;
        panel.SlideIn();
        BackKey.Add(this, GoBack, BackLayer.Screen);
    }

    /// <param name="keepDarkOverlay">Leaves the scene's darkness over the room until <see cref="ClearDarkOverlay"/>.</param>
    public void Hide(bool keepDarkOverlay)
    {
        Interrupt();
        isOpen = false;
        if (keepDarkOverlay)
            Effects.LeaveDarknessOn(Node);
        fade.FadeTo(0, FadeOutSeconds).Named("box").Then(box.Hide);
        BackKey.Remove(this);
    }

    public void ClearDarkOverlay() => Effects.ClearDarkOverlay();

    public void SetEpisodeInfo(int chapter, int episode, string title, int totalLines) =>
        header.Begin($"<b>Chapter {chapter}</b> - Episode {episode}: {title}", totalLines);

    public void SetDialog(Speaker speaker, string text, bool isVoiceOver)
    {
        header.CountLine();
        panel.Say(speaker, StyleOf(speaker), text, isVoiceOver);
    }

    public void ResetSpeakerSides() => panel.ResetSpeakerSides();

    public void UseRoomBackground(bool useRoom)
    {
        var showsBackdrop = !useRoom && backdrop is not null;
        // Within an episode one melts into the other; at its start the whole box fades in.
        var seconds = fade.Alpha < 1 ? 0 : BackdropFadeSeconds;
        backdropFade.Node.ActiveSelf |= showsBackdrop;
        backdropFade.FadeTo(showsBackdrop ? 1 : 0, seconds).Named("backdrop")
            .Then(() => backdropFade.Node.ActiveSelf = showsBackdrop);
    }

    /// <summary>Null leaves the picture that was there before.</summary>
    public void SetBackground(Picture? picture)
    {
        if (picture is not null && picture != backdrop)
        {
            // Decoding takes a few frames, which pass in the dark.
            (backdrop, background.Painting, background.Color) = (picture, null, Palette.DeepNight);
            OnResized();
            this.Run(ShowWhenDecoded(picture));
        }
        UseRoomBackground(false);
    }

    public void ShowLetterOverlay(string text) => letter.Show(text);

    public void HideLetterOverlay() => letter.Hide();

    public void ShowCliffhanger(string? text, Action onDismiss, bool isHappy = false)
    {
        header.Node.Hide();
        letter.Hide();
        panel.SlideOut();
        cliffhanger.Show(text ?? "To be continued...", onDismiss, isHappy);
    }

    void IPressHandler.OnPress(Touch touch) => OnTap();

    void IPressHandler.OnRelease(Touch touch)
    {
    }

    protected override void OnCreated()
    {
        box = Node.Part("Box", Fill());
        box.Add<Touchable>();
        fade = box.Add(new FadeGroup { Alpha = 0 });
        var scenery = box.Part("Scenery", Fill());
        background = scenery.Part("Background", Middle()).Add<Image>();
        backdropFade = background.Node.Add(new FadeGroup { Alpha = 0 });
        panel = box.Part("Panel", Fill()).Add<DialoguePanel>();
        letter = box.Part("Letters", Fill()).Add<LetterSheet>();
        header = new(box.Frame(), OnSkipButtonClicked);
        var last = box.Part("Cliffhanger", Fill());
        Effects = new(scenery, sky: background.Node, box, panel.Body);
        cliffhanger = last.Add(new Cliffhanger(Effects, background));
        box.Hide();
    }

    protected override void OnUpdate()
    {
        if (!isOpen || BackKey.IsScreenCovered || !(Keyboard.WentDown(Key.Space) || Keyboard.WentDown(Key.Enter)))
            return;
        // Reading on is no choice of a button: none may be selected when the episode ends.
        Selection.Rest();
        OnTap();
    }

    // The background covers the window, and what is too much of it is cut off.
    protected override void OnResized()
    {
        if (backdrop is { Size: var size })
            background.Node.SizeDelta = size * Math.Max(Node.Width / size.X, Node.Height / size.Y);
    }

    protected override void OnDestroyed()
    {
        backdrop?.Release();
        if (StoryManager.Available)
            StoryManager.Instance.Detach(this);
    }

    IEnumerator ShowWhenDecoded(Picture picture)
    {
        yield return picture.Prepare();
        if (picture == backdrop)
            (background.Painting, background.Color) = (new Backdrop(picture), Palette.White);
    }

    void OnTap()
    {
        var isDoubleClick = Time.UnscaledNow - completedAt < TapGuard.DoubleClick;
        if (!isOpen || isDoubleClick || cliffhanger is { IsActive: true, CanBeDismissed: false })
            return;
        Sound.Play("Tick");
        if (panel.IsTyping)
        {
            panel.FinishTyping();
            completedAt = Time.UnscaledNow;
        }
        else if (cliffhanger.IsActive)
            cliffhanger.DismissCliffhanger();
        else
            StoryManager.Instance.AdvanceDialog();
    }

    bool GoBack()
    {
        if (cliffhanger.IsActive)
            cliffhanger.DismissCliffhanger();
        else
            OnSkipButtonClicked();
        return true;
    }

    void OnSkipButtonClicked()
    {
        if (!isOpen || confirmation is { IsShowing: true })
            return;
        Log.Info("[DialogUI] Skip button clicked");
        confirmation = new(SkipEpisode);
        confirmation.Open();
    }

    void SkipEpisode()
    {
        Log.Info("[DialogUI] Skipping episode");
        panel.FinishTyping();
        StoryManager.Instance.SkipCurrentEpisode();
    }

    SpeakerNameBoxStyle StyleOf(Speaker speaker) =>
        SpeakerNameBoxStyles.Find(style => style.SpeakerId.Equals(speaker.Id, StringComparison.OrdinalIgnoreCase))
            ?? SpeakerNameBoxStyle.Default;

    // Nothing of one episode may reach into the next.
    void Interrupt()
    {
        cliffhanger.Cancel();
        confirmation?.CloseWindow();
    }
}
