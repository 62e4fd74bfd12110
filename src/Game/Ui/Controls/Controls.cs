/*
 * Builds counters, bars, badges, letter tiles, switches and sliders as extension methods on a
 * parent node. The builders lay out plates, labels and pictures first and then add the component
 * that refers to them, because setters such as the bar's value and the tile's colour act on those
 * parts at once. Switches and sliders take their starting value before the caller's listener is
 * attached, so building one reports no change.
 */
namespace Kestrane.Game.Ui.Controls;

/// <summary>Builders for counters, bars and other controls.</summary>
public static class Controls
{
    /// <summary>A counter with an icon; given an action, it shows a plus and can be pressed.</summary>
    public static Counter Counter(
        this Node parent, string picture, Place place, int value, Action? onPlus = null, float width = 270)
    {
        const float height = 74;
        // The node is 104 high and the pill 74, so with a plus the touch area reaches 15 beyond
        // the pill above and below, and stays that size while the pill shrinks.
        var node = parent.Part(Parts.NameOf(picture), place, (width, 104));
        var ground = node.Plate(Plates.Pill, Middle(), (width, height));
        var pill = ground.Node;
        var icon = pill.Picture(picture, Left(34), 84);
        icon.Node.Pivot = new(0.5f); // What flies to a part lands on its pivot.
        // With a plus, the 74 on the right covers its margin of 10, its width of 54 and a gap of
        // 10.
        var label = pill.Text("", at => at.Fill(left: 82, right: onPlus is null ? 20 : 74), 42, Palette.White);
        label.EvenDigits = true;
        label.MinSize = 20;
        if (onPlus is not null)
        {
            pill.Plate(Plate.Round(Skin.Green) with { Corner = 1 / 3f }, Right(10), (54, 54)).Node
                .Sign(Sign.Plus, Middle(), 50);
            Buttons.Pressable(node, pill, onPlus).Precedence = -1; // Enter opens no shop by itself.
        }
        var counter = node.Add(new Counter { Pill = ground, Label = label, Picture = icon });
        // Set writes even a 0; CountTo would return early, as Value starts at 0, and leave the
        // label empty.
        counter.Set(value);
        return counter;
    }

    /// <summary>A progress bar for a dark background or a card.</summary>
    public static ProgressBar ProgressBar(
        this Node parent, Place place, float width, float value = 0, string text = "", bool onCard = false, float height = 72)
    {
        const float rim = 7;
        var ground = onCard ? Plates.BarTrack : Plates.Panel;
        var track = parent.Plate(ground with { Corner = 0.5f }, place, (width, height));
        var hole = track.Node.Part("Hole", Fill(rim));
        // The radius is half the hole's height, 36 - 7 = 29 by default, which matches the round
        // ends of the fill.
        hole.Add(new Mask { Radius = height / 2 - rim });
        var fill = hole.Plate(Plate.Bar(Skin.Green), Left(), (width - 2 * rim, height - 2 * rim));
        var label = track.Node.Text(text, Middle(), height * 0.58f, Palette.White);
        label.Outline = new(Palette.DeepNight.Fade(0.7f), 0.07f);
        // Value must come last, as its setter reads the fill's size. At width 400 the fill is 386
        // by 58: 0.5 puts its X at -193, while 0.1 is raised from 38.6 to 58 and gives -328.
        return track.Node.Add(new ProgressBar { Track = track, Fill = fill, Label = label, Value = value });
    }

    public static Badge Badge(this Node parent, int count = 0, Place? place = null)
    {
        var plate = parent.Plate(Plates.Badge, place ?? TopRight(-8, -20), (56, 56)).Node;
        var label = plate.Text("", Middle(), 40, Palette.White);
        label.MinSize = 24;
        // Hidden by hand, because Count starts at 0 and its setter returns early when given 0
        // again.
        plate.Hide();
        var badge = plate.Add(new Badge { Label = label });
        badge.Count = count;
        return badge;
    }

    public static LetterTile Tile(this Node parent, string letter, Place place, float size = 104, bool gold = false)
    {
        var face = parent.Plate(Plates.Tile, place);
        var label = face.Node.Heading(letter, at => at.Fill(bottom: 8));
        label.IsVerbatim = true;
        // IsGold follows Face and Label because its setter paints both, also for false.
        var tile = face.Node.Add(new LetterTile { Face = face, Label = label, IsGold = gold });
        tile.Resize(size);
        return tile;
    }

    /// <summary>The empty cell of a hidden letter.</summary>
    public static Image Cell(this Node parent, Place place, float size = 104) =>
        parent.Plate(Plates.Cell, place, (size, size));

    public static Toggle Switch(this Node parent, string name, Place place, bool isOn, Action<bool> changed)
    {
        var node = parent.Part(name, place, (160, 100));
        node.Add<Touchable>();
        var track = node.Plate(Plate.Round(Skin.Green), Middle(), (152, 84));
        var knob = track.Node.Plate(Plates.Knob, Middle(), (70, 70)).Node;
        var toggle = node.Add(new Toggle { HasKnob = true });
        toggle.SetQuietly(isOn);
        toggle.OnChanged.Add(changed);
        node.Add(new Switch { Toggle = toggle, Track = track, Knob = knob });
        return toggle;
    }

    public static Slider Slider(this Node parent, string name, Place place, float width, float value, Action<float> changed)
    {
        const float height = 40, notches = 20;
        var node = parent.Part(name, place, (width, 100));
        node.Add<Touchable>();
        var track = node.Plate(Plates.Track, Middle(), (width, height)).Node;
        track.Add(new Mask { Radius = height / 2 });
        var bar = track.Part("Bar", Fill());
        bar.Add(new Image { Color = Skin.Green.Foot });
        // The knob is 84 high, so it hangs on the node; the mask of the 40 high track would cut
        // it.
        var handle = node.Plate(Plates.Knob, Left(), (84, 84)).Node;
        handle.Pivot = new(0.5f);
        var slider = node.Add(new Slider { Bar = bar, Handle = handle });
        slider.SetQuietly(value);
        slider.OnChanged.Add(changed);
        slider.OnChanged.Add(Tick);
        return slider;

        // Ticks at every notch, higher towards the right.
        void Tick(float now)
        {
            // The captured parameter holds the previous value. From 0.52 to 0.56 the notch goes
            // from 10 to 11, so it ticks, at pitch step 2.
            if ((int)(now * notches) != (int)(value * notches))
                Sound.Play("Press", pitch: Sound.Climb((int)(now * 5)));
            value = now;
        }
    }
}
