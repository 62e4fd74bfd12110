namespace Kestrane.Game.Core.Online.Accounts;

/// <summary>How a player signs in.</summary>
public enum SignInMethod
{
    None,
    Google,
    Apple,
    GooglePlayGames,
    GameCenter,
    Anonymous,
}
