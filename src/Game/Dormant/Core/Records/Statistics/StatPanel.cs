/*
 * Lays out one statistics panel and fills it with data. Build creates the nodes and returns a
 * panel whose chart is still empty; a caller then supplies content through a public Init. Both
 * public overloads end in the private one, which sets the header, then the value boxes, then the
 * chart. A panel can be filled repeatedly, because the boxes made for one call are kept and reused
 * by the next.
 */
using System.Numerics;

namespace Kestrane.Game.Dormant.Core.Records.Statistics;

/// <summary>Shows statistics: an icon and a title, a row of values, and a chart of one series.</summary>
public sealed class StatPanel : Component
{
    /// <summary>
    /// Grows to the largest number of stats shown so far and keeps surplus boxes for later calls.
    /// </summary>
    readonly List<StatBox> statBoxes = [];
    Image icon = null!;
    Label title = null!;
    Node statBoxContainer = null!;
    Image chart = null!;

    /// <summary>The chart's points: the index and the value of each entry.</summary>
    public IReadOnlyList<Vector2> Points { get; private set; } = [];

    public static StatPanel Build(Node parent, Place place)
    {
        var node = parent.Part("Statistics", place);
        var row = node.Part("Values", Top(130), (840, 170));
        row.Add(new StackLayout { Spacing = 20, Widths = Sizing.Fill, Align = Align.Middle });
        var title = node.Text("", at => at.At(0, 1, 130, -24), 52, width: 600);
        title.Align = Align.Left;
        return node.Add(new StatPanel
        {
            icon = node.Part("Icon", TopLeft(10, 6), (100, 100)).Add(new Image { KeepsAspect = true, CatchesTouches = false }),
            title = title,
            statBoxContainer = row,
            chart = node.Part("Chart", at => at.Fill(top: 324)).Add(new Image { Painting = new LineChart([], 0) }),
        });
    }

    /// <summary>
    /// True for an empty array too, so Init treats a missing series as all zeros.
    /// </summary>
    public static bool IsAllZeros(int[] values) => values.All(value => value == 0);

    public static bool IsAllZeros(float[] values) => values.All(value => value < 0.001f);

    public void Init(Picture? iconSprite, string title, (string Name, string Value)[] statDisplays, int[]? chartData) =>
        Init(iconSprite, title, statDisplays, chartData?.Select(value => (float)value).ToArray(), IsAllZeros(chartData ?? []));

    public void Init(Picture? iconSprite, string title, (string Name, string Value)[] statDisplays, float[]? chartData) =>
        Init(iconSprite, title, statDisplays, chartData, IsAllZeros(chartData ?? []));

    public void SetIconAndTitle(Picture? iconSprite, string? text)
    {
        // A null picture, or a null or empty title, leaves the current one in place.
        icon.Picture = iconSprite ?? icon.Picture;
        if (!string.IsNullOrEmpty(text))
            title.Text = text;
    }

    public void InitStatBoxes((string Name, string Value)[] statDisplays)
    {
        while (statBoxes.Count < statDisplays.Length)
            statBoxes.Add(StatBox.Build(statBoxContainer));
        // Hides every box before filling, since Zip stops at the shorter list: with three boxes
        // and two stats, the third gets no Init and stays hidden.
        statBoxes.ForEach(box => box.Node.Hide());
        foreach (var (box, (name, value)) in statBoxes.Zip(statDisplays))
            box.Init(name, value);
    }

    void Init(Picture? iconSprite, string text, (string, string)[] statDisplays, float[]? values, bool isAllZeros)
    {
        SetIconAndTitle(iconSprite, text);
        InitStatBoxes(statDisplays);
        if (values is null)
        {
            chart.Node.Hide();
            return;
        }
        // Values 5 and 8 become (0, 5) and (1, 8), with 1 as the chart's second argument. An
        // all-zero series puts its points at x = 0, though that argument still follows the array's
        // length.
        Points = [.. values.Select((value, index) => new Vector2(isAllZeros ? 0 : index, value))];
        chart.Painting = new LineChart(Points, values.Length - 1);
    }
}
