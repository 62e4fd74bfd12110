namespace Kestrane.Game.Ui.Motion;

/// <summary>The same for a bar whose fill keeps the shape of its ends, as every <see cref="ProgressBar"/> does.</summary>
public sealed class SlicedProgressBarAutoAnimate(ProgressBar bar) : ProgressBarAutoAnimate(bar);
