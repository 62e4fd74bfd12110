namespace Kestrane.Game.Kit;

/// <summary>A pill with what the player owns of something.</summary>
public sealed class Counter : Component
{
    int shown;

    public required Label Label { get; init; }

    /// <summary>What is counted; things that are won fly to it.</summary>
    public required Image Picture { get; init; }

    /// <summary>The number that is shown, or counted up or down to.</summary>
    public int Value { get; private set; }

    /// <summary>Shows a number at once.</summary>
    public void Set(int value)
    {
        Node.StopTweens();
        Value = value;
        Show(value);
    }

    /// <summary>Counts from what is shown to a number.</summary>
    public void CountTo(int value, double seconds = 0.6)
    {
        if (value == Value)
            return;
        Node.StopTweens();
        Value = value;
        Node.Count(shown, value, seconds, Show);
        Picture.Node.PunchScale(0.18f, 0.3, elasticity: 0.5f);
    }

    void Show(int value)
    {
        shown = value;
        Label.Text = value.ToString("N0");
    }
}

/// <summary>Builds counters.</summary>
public static class Counters
{
    /// <summary>A counter for a picture's kind; with an action it can be pressed and carries a plus.</summary>
    public static Counter Counter(
        this Node parent, string picture, Place place, int value, Action? onPlus = null, float width = 270)
    {
        const float height = 74;
        var node = parent.Part(Parts.NameOf(picture), place, (width, 104));
        var pill = node.Plate(Plates.Pill, Middle(), (width, height)).Node;
        var icon = pill.Picture(picture, Left(-8), 84);
        var label = pill.Text("", at => at.Fill(left: 80, right: onPlus is null ? 24 : 66), 42, Palette.White);
        label.EvenDigits = true;
        if (onPlus is not null)
        {
            pill.Plate(Plate.Round(Skin.Green) with { Roundness = 1 / 3f }, Right(10), (54, 54)).Node
                .Sign(Sign.Plus, Middle(), 50);
            Buttons.Pressable(node, pill, onPlus);
        }
        var counter = node.Add(new Counter { Label = label, Picture = icon });
        counter.Set(value);
        return counter;
    }
}
