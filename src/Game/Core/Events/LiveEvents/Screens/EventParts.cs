namespace Kestrane.Game.Core.Events.LiveEvents.Screens;

/// <summary>Builds the parts that the screens of all events share.</summary>
public static class EventParts
{
    public static TimerPill TimerPill(this Node parent, EventTheme theme, Place place, Func<string> text)
    {
        var node = parent.Part("Timer", place, (250, 64));
        var pill = node.Plate(theme.Pill, Middle(), (250, 64)).Node;
        pill.Picture("Icons/Stopwatch", Left(-18, up: 4), 84);
        var label = pill.Text("", at => at.Fill(left: 66, right: 18), 42, Palette.White);
        (label.EvenDigits, label.MinSize) = (true, 26);
        return node.Add(new TimerPill(pill, label, text));
    }

    /// <summary>A small sign in a golden rim, such as "Stage 4 / 10"; the sign is the label's parent.</summary>
    public static Label Plaque(this Node parent, EventTheme theme, string text, Place place, float width = 360) =>
        parent.Framed(theme.Panel with { Corner = 28, RimWidth = 6 }, place, (width, 76))
            .Node.Outlined(text, Fill(10), 46, theme.Ink);

    /// <summary>One line of advice on a golden pill, such as where to earn more; the pill is the label's parent.</summary>
    public static Label HintPill(this Node parent, string text, Place place, float width)
    {
        var pill = parent.Part("Hint", place, (width, 76)).Decorate(Plate.Chip(Skin.Gold)).Node;
        var label = pill.Text(text, at => at.Fill(left: 28, right: 28), 42, Palette.Umber);
        label.MinSize = 30;
        return label;
    }

    /// <summary>A progress bar in the theme's dark pill.</summary>
    public static ProgressBar EventBar(this Node parent, EventTheme theme, Place place, float width, float height = 68)
    {
        var bar = parent.ProgressBar(place, width, height: height);
        bar.Track.Painting = theme.Pill;
        bar.Label.Outline = new(theme.Ink, 0.1f);
        return bar;
    }

    public static StageStrip StageStrip(this Node parent, EventTheme theme, Place place, float width = 1032)
    {
        var ground = parent.Plate(theme.Pill with { Corner = 48, Rim = theme.Skin.Top.Fade(0.55f) }, place, (width, 184)).Node;
        var view =
            ground.Part("Stages", at => at.Fill(left: 14, right: 14)).Add(new ScrollView { Horizontal = true, Vertical = false });
        return ground.Add(new StageStrip(view, theme));
    }

    /// <summary>
    /// A card in the theme's colours for a small window of an event, with a ribbon and the cross that closes it.
    /// </summary>
    public static Node EventCard(this QVWindow window, EventTheme theme, string title, (float Width, float Height) size) =>
        window.Card(title, size, look: theme.Card);
}
