namespace Kestrane.Game.Ui.Backgrounds;

/// <summary>A line of land against what lies behind it, without end to either side.</summary>
/// <param name="Level">Its mean height, from the top of the picture.</param>
/// <param name="Rise">How far it swings up and down.</param>
/// <param name="Length">From one of its larger hills to the next.</param>
/// <param name="Start">Where in its course the middle of the picture stands.</param>
readonly record struct Ridge(float Level, float Rise, float Length, float Start)
{
    public float At(float x)
    {
        var turn = (x / Length + Start) * MathF.Tau;
        var swing = 0.62f * MathF.Sin(turn)
            + 0.27f * MathF.Sin(turn * 1.83f + Start * 5)
            + 0.11f * MathF.Sin(turn * 3.7f + Start * 9);
        return Level - Rise * swing;
    }
}
