namespace Kestrane.Painters.Cast;

/// <summary>Brows, eyes, mouth and arms of a feeling. Slopes and the tilt of the head are in degrees.</summary>
/// <param name="Lid">The share of the eye that the upper lid covers.</param>
/// <param name="Pose">How somebody holds the arms.</param>
sealed record Emotion(
    string Name, double BrowLift, double BrowSlope, double Lid, double LidSlope, double EyeSize, double IrisSize, Mouth Mouth,
    double Tilt, Func<Person, Pose> Pose)
{
    public static readonly Emotion Neutral = new("neutral", 0, -2, 0.07, 0, 1, 1.06, Mouth.Smile, 0, person => person.AtEase);
    public static readonly Emotion Happy = new("happy", 10, -5, 0.04, 0, 1, 1.1, Mouth.Laugh, -5, person => person.Pleased);
    public static readonly Emotion Sad = new("sad", 2, -20, 0.3, -14, 1, 1.05, Mouth.Frown, 7, _ => Cast.Pose.Clasped);
    public static readonly Emotion Angry = new("angry", -12, 22, 0.28, 18, 1, 0.85, Mouth.Gritted, 0, _ => Cast.Pose.Akimbo);
    public static readonly Emotion Scared = new("scared", 14, -22, 0, 0, 1.1, 0.6, Mouth.Wail, -4, _ => Cast.Pose.Cowering);
    public static readonly Emotion Surprised = new("surprised", 24, -6, 0, 0, 1.14, 0.78, Mouth.Round, 3, _ => Cast.Pose.HandsUp);

    public static readonly Emotion[] All = [Neutral, Happy, Sad, Angry, Scared, Surprised];
}
