namespace Kestrane.Game.Core.Commerce.Ads.House;

/// <summary>Another game of the publisher: where the stores have it, and how its ads look.</summary>
public sealed record GameLink(
    string AppName,
    string AppleId,
    string IOSAppDeepLinkId,
    int ListIndex,
    string AndroidStore,
    string GPlayStoreLink,
    string IOSStore,
    string Slogan,
    string Poster);
