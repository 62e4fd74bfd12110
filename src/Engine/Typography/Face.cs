namespace Kestrane.Engine.Typography;

/// <summary>A font family of the content and one of its weights.</summary>
/// <param name="Family">Such as "Baloo2".</param>
/// <param name="Weight">Such as "SemiBold"; empty for a family that has only one.</param>
/// <param name="BoldWeight">The weight for what is marked as bold, if there is one.</param>
public sealed record Face(string Family, string Weight = "", string BoldWeight = "")
{
    internal string Path => Weight == "" ? $"Fonts/{Family}" : $"Fonts/{Family}-{Weight}";

    internal Face Bold => BoldWeight == "" ? this : this with { Weight = BoldWeight };
}
