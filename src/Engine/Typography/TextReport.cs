using Kestrane.Engine.Objects;

namespace Kestrane.Engine.Typography;

/// <summary>Finds texts that do not fit or that overlap.</summary>
public static class TextReport
{
    /// <summary>
    /// A line for each text of the running game whose <see cref="Label.Fit"/> is <paramref name="least"/> or worse.
    /// </summary>
    public static IEnumerable<string> Tight(TextFit least = TextFit.Cut) =>
        from label in Find.All<Label>()
        where label.Fit >= least
        select $"{label.Node}: '{label.ReadableText}' is {label.Fit} at {label.ShownSize:0} of {label.FontSize:0}"
            + $" in {label.Node.Width:0} x {label.Node.Height:0}";

    /// <summary>A line for each text that runs over another one, or over a control that it does not belong to.</summary>
    public static IEnumerable<string> Overlapping() => OverlapSearch.Run();
}
