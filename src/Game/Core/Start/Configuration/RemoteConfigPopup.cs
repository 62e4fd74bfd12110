namespace Kestrane.Game.Core.Start.Configuration;

/// <summary>A message that remote config carries.</summary>
public sealed record RemoteConfigPopup(bool isActive = false, string title = "", string text = "");
