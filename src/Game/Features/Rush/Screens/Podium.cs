namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>Builds the steps of the first three places.</summary>
static class Podium
{
    public const int Places = 3;

    public static readonly string[] Medals = ["Icons/MedalGold", "Icons/MedalSilver", "Icons/MedalBronze"];

    static readonly (float Right, float Height)[] steps = [(0, 300), (-324, 250), (324, 220)];

    /// <summary>A step with its medal and a line of text, such as a name; the lower places rise first.</summary>
    /// <returns>The room above it, for what stands there.</returns>
    public static Node Step(this Node podium, int rank, string text, float fontSize, bool isVerbatim = false)
    {
        var (right, height) = steps[rank];
        var step = podium.Framed(FramedPanel.Of(Skin.Medals[rank]) with { Corner = 30 }, Bottom(0, right), (312, height)).Node;
        var top = step.Part("Top", Top(-210), (240, 230));
        if (rank == 0)
            top.Sunburst(Middle(), 420, Palette.Sunlight);
        step.Picture(Medals[rank], Top(16), 116);
        var label = step.Heading(text, at => at.Fill(18, 126, 18, 10), fontSize, RushWindow.Look.Ink);
        (label.IsVerbatim, label.Wrap, label.MinSize) = (isVerbatim, false, 28);
        step.PopIn(0.1 + (Places - rank) * 0.08);
        return top;
    }
}
