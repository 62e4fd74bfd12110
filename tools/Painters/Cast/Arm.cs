namespace Kestrane.Painters.Cast;

/// <summary>Where elbow and wrist are; x counts outward from the middle of the body.</summary>
readonly record struct Arm(double ElbowX, double ElbowY, double WristX, double WristY, Hand Hand);
