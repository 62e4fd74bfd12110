namespace Kestrane.Game.Features.PiggyBank.Screens;

/// <summary>The pictures of the glass pig.</summary>
static class Pig
{
    const int Fullest = 8;

    /// <summary>Only an empty bank looks empty, and only a full one full.</summary>
    public static string PictureOf(float fill) =>
        $"PiggyBank/Pig{(fill >= 1 ? Fullest : (int)MathF.Ceiling(fill * (Fullest - 1)))}";
}
