namespace Kestrane.Game.Core.Hooks;

/// <summary>A feature's button in the story's room.</summary>
/// <param name="Entry">How it looks and what it opens, as on the home screen.</param>
/// <param name="Earning">What flies to it after a level; the amount is that of its <see cref="WinShare"/>.</param>
/// <param name="Picture">The path of the resource that flies.</param>
public sealed record RoomEntry(HomeEntry Entry, Earning Earning = Earning.None, string Picture = "");
