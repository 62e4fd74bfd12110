namespace Kestrane.Game.Core.Hooks;

/// <summary>What a win counts towards; the level-complete screen shows it as a bar that takes a step.</summary>
/// <param name="Title">Stands above the bar.</param>
/// <param name="Done">How many wins count now.</param>
/// <param name="Total">How many it takes.</param>
/// <param name="Picture">What waits at the end of the bar.</param>
public sealed record WinGoal(string Title, int Done, int Total, string Picture);
