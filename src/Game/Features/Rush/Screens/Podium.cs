using Kestrane.Game.Core.Profile;

namespace Kestrane.Game.Features.Rush.Screens;

/// <summary>Builds the steps of the first three places.</summary>
static class Podium
{
    public const int Places = 3;

    public static readonly string[] Medals = ["Icons/MedalGold", "Icons/MedalSilver", "Icons/MedalBronze"];

    static readonly (float Right, float Height, Skin Metal)[] steps =
    [
        (0, 300, new(0xFFFFE888, 0xFFFFBE3C, 0xFFB8700A)),
        (-324, 250, new(0xFFF0F6FF, 0xFFB4C6E8, 0xFF5E70A0)),
        (324, 220, new(0xFFFFCFA0, 0xFFE8945A, 0xFF8E4A1E)),
    ];

    /// <summary>A step with its medal and a line of text; the lower places rise first.</summary>
    /// <returns>The room above it, for what stands there.</returns>
    public static Node Step(this Node podium, int rank, string text, float fontSize)
    {
        var (right, height, metal) = steps[rank];
        var step = podium.Framed(FramedPanel.Of(metal) with { Corner = 30 }, Bottom(0, right), (312, height)).Node;
        var top = step.Part("Top", Top(-210), (240, 230));
        if (rank == 0)
            top.Sunburst(Middle(), 420, 0xC0FFE9A0);
        step.Picture(Medals[rank], Top(16), 116);
        var label = step.Heading(text, at => at.Fill(18, 126, 18, 10), fontSize, RushWindow.Look.Ink);
        (label.IsVerbatim, label.Wrap, label.MinSize) = (label.Text != PlayerNameManager.DefaultPlayerName, false, 28);
        step.PopIn(0.1 + (Places - rank) * 0.08);
        return top;
    }
}
