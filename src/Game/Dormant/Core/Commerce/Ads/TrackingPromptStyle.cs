namespace Kestrane.Game.Dormant.Core.Commerce.Ads;

/// <summary>How the explanation before a phone's tracking prompt is worded.</summary>
public enum TrackingPromptStyle
{
    Statement,
    Question,
    Statistic,
}
