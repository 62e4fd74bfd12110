namespace Kestrane.Game.Features.DailyChallenge.Screens;

/// <summary>What stands before a month's sky: a knoll with its props, and a figure that sways on it and hops at a tap.</summary>
sealed class MonthScene : Component
{
    public const float Width = 1080;
    public const float Height = 640;

    Image knoll = null!;
    Image figure = null!;
    Node? weather;

    /// <summary>Holds the figure, at its feet.</summary>
    public Node Stand { get; private set; } = null!;

    public void Show(DateTime month)
    {
        knoll.SetPicture(Resources.Picture($"DailyChallenge/Months/{month.Month}"));
        figure.SetPicture(Resources.Picture($"DailyChallenge/Months/{month.Month}-figure"));

        // One after the other, so that no frame has to decode both.
        knoll.Node.Scale = new(1, 0);
        knoll.Node.ScaleTo(1, 0.3).Ease(Ease.OutBack).Delay(0.04).Named("rise");
        figure.Node.GrowIn(0.14);
        weather?.Destroy();
        weather = Node.Part("Weather", at => at.Fill(top: -160, bottom: 220)).Add(new Particles(MonthWeather.Of(month))).Node;
    }

    protected override void OnCreated()
    {
        knoll = Node.Part("Knoll", Bottom(), (Width, Height)).Add(new Image { CatchesTouches = false });
        Stand = Node.Part("Figure", Bottom(190), (340, 415));
        var sway = Stand.Part("Sway", Bottom());
        figure = sway.Icon(null, Bottom(-44), 440);
        sway.Sway(2.5f, 1.6);
        Stand.Add<Touchable>();
        Stand.Add(new Button { HasNavigation = false }).OnClick.Add(Hop);
    }

    void Hop()
    {
        Sound.Play("Bubble");
        figure.Node.PunchPosition(new(0, 50), 0.45, vibrato: 2);
        figure.Node.Glitter();
    }
}
