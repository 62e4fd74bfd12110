namespace Kestrane.Services.Consent;

/// <summary>The purposes that a player can consent to.</summary>
[Flags]
public enum Allowed
{
    Nothing = 0,

    /// <summary>Analytics.</summary>
    Improvement = 1,

    /// <summary>Personalised ads.</summary>
    PersonalAds = 2,

    Everything = Improvement | PersonalAds,
}
