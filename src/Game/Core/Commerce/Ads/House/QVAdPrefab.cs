namespace Kestrane.Game.Core.Commerce.Ads.House;

/// <summary>
/// One ad for a promoted game that fills the window, whatever scene lies below: its poster, a countdown and a cross. The
/// caller runs the countdown and decides when it may be closed.
/// </summary>
sealed class QVAdPrefab(GameLink game, Action clicked, Action close) : Component
{
    const double SecondsToFade = 0.25;

    const double SecondsPerPart = 0.08;
    static readonly Plate backdrop = new(0xFF4A2F96, Palette.DeepNight);

    Label timer = null!;
    QVButton cross = null!;

    /// <summary>Raised when it is gone, also when something else destroys it.</summary>
    public Listeners OnGone { get; } = new();

    /// <summary>What the back key does; by default what the cross does, once that is there.</summary>
    public Action? Back { get; set; }

    public string TimerText
    {
        set => timer.Text = value;
    }

    public bool CanClose
    {
        get => cross.Node.ActiveSelf;
        set
        {
            if (value && !cross.Node.ActiveSelf)
                cross.Node.PopIn().Unscaled();
            cross.Node.ActiveSelf = value;
        }
    }

    /// <summary>Whether closing it now gives up a reward, which no stray tap or key may do.</summary>
    public bool IsRewardPending
    {
        set => cross.Guard = value ? TapGuard.Leaving : null;
    }

    public static QVAdPrefab Open(GameLink game, Action clicked, Action close) =>
        Parts.Overlay("Ad", Layers.Ads, turns: true).Add(new QVAdPrefab(game, clicked, close));

    protected override void OnCreated()
    {
        Node.Add(new FadeGroup { Alpha = 0 }).FadeTo(1, SecondsToFade).Unscaled();
        Node.Plate(backdrop, Fill(-2));
        var page = Node.Part("Page", Fill());
        BuildPitch(page.Part("Pitch", at => at.Fill(top: 120)));

        var pill = page.Plate(Plates.Pill, TopRight(160, 50), (480, 84)).Node;
        timer = pill.Text("", Fill(12), 42, Palette.White);
        page.Plate(Plates.GoldTile, TopLeft(40, 56), (170, 72)).Node.Text("Ad", Fill(8), 38, Palette.Umber);
        cross = page.RoundButton(Sign.Close, "Close ad", TopRight(36, 40), close, plate: Plates.Token);
        cross.Precedence = 1;
        cross.Node.Hide();

        // The system's layer: dialogs that open below meanwhile must not take the key.
        BackKey.Add(this, GoBack, BackLayer.System);
        Sound.Play("Whoosh");
    }

    protected override void OnDestroyed() => OnGone.Raise();

    void BuildPitch(Node area)
    {
        area.Shine(Middle());
        var stand = area.Part("Stand", Middle(), Posters.FramedSize);
        var poster = stand.Poster(game);
        var words = area.Part("Words", Middle(), (820, 460));
        var slogan = words.Title(game.Slogan, Top(10).Sized(820, 190), 68, Palette.Night, width: 820);
        slogan.MinSize = 44;
        var button = words.Button(Skin.Green, "Learn more", Bottom(50), clicked, 620).Guard();
        button.Sheen();

        // One after another, so that no single frame has to paint them all.
        foreach (var (place, part) in new[] { poster, slogan.Node, button.Node }.Index())
            part.GrowIn(SecondsPerPart * (place + 1)).Unscaled();
        area.Add(new PairLayout(stand, words, gap: 40));
    }

    bool GoBack()
    {
        (Back ?? (CanClose ? close : null))?.Invoke();
        return true;
    }
}
