namespace Kestrane.Painters.Cast;

/// <summary>The arms at the left and at the right of the picture.</summary>
sealed record Pose(Arm Left, Arm Right)
{
    static readonly Arm hanging = new(165, 830, 178, 965, Hand.Relaxed);
    static readonly Arm onHip = new(222, 820, 135, 935, Hand.Fist);

    public static readonly Pose Hanging = Both(hanging);
    public static readonly Pose Akimbo = Both(onHip);
    public static readonly Pose HandOnHip = new(onHip, hanging);
    public static readonly Pose Waving = new(onHip, new(205, 830, 262, 705, Hand.Open));
    public static readonly Pose Presenting = new(hanging, new(170, 860, 255, 790, Hand.Open));
    public static readonly Pose Clasped = Both(new(160, 840, 50, 950, Hand.Relaxed));
    public static readonly Pose Cowering = Both(new(165, 850, 85, 725, Hand.Fist));
    public static readonly Pose HandsUp = Both(new(185, 840, 225, 715, Hand.Open));

    /// <summary>A moment of applause: at 0 the hands meet, at 1 they are widest apart.</summary>
    public static Pose Clapping(double apart) => Both(new(160 + 15 * apart, 855, 62 + 85 * apart, 785 - 35 * apart, Hand.Open));

    /// <summary>Arms that swing against a step of -1 or 1.</summary>
    public static Pose Striding(int step) =>
        new(hanging with { WristX = 170 - 45 * step, WristY = 950 }, hanging with { WristX = 170 + 45 * step, WristY = 950 });

    static Pose Both(Arm arm) => new(arm, arm);
}
